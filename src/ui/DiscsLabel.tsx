import { Discs } from '../art/Discs';
import { seDie } from '../games/seDie';
import { AreaLabel } from './AreaLabel';

/** A se die area's label. One that wins on a single pattern shows that pattern. */
export function DiscsLabel({ name }: { name: string }) {
  const area = seDie.areas.find((each) => each.name === name);
  if (!area) throw new RangeError(`Se die has no area ${name}`);
  const [red, ...others] = area.wins;
  if (red === undefined || others.length > 0) return <AreaLabel area={area} />;
  return (
    <span>
      <Discs red={red} />
      <span class="sr">
        <AreaLabel area={area} />
      </span>
    </span>
  );
}
