import type { ClassValue } from '../common/jsx';
import { DecodeDiscs, type Disc as DiscSide, type RedDiscCount } from '../games/seDie';

/** One se die disc, 1em across. The red side has a ring, so that colour is not the only sign. */
export function Disc({ side, id, class: extra }: { side: DiscSide; id?: string; class?: ClassValue }) {
  return <span id={id} class={['art-disc', extra]} data-side={side} />;
}

/** The four discs of a result, each 1em across: in a row, or two by two. */
export function Discs({ red, square, class: extra }: { red: RedDiscCount; square?: boolean; class?: ClassValue }) {
  return (
    <span class={['art-discs', square && 'square', extra]} data-red={red}>
      {DecodeDiscs(red)?.discs.map((side) => (
        <Disc side={side} />
      ))}
    </span>
  );
}
