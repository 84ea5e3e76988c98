interface Props {
  box: HTMLElement;
  /** The start of the ids of the track and the thumb. */
  name: string;
}

/** A thumb that tells how far down `box` is, also on a phone, whose own bar shows only while a list moves. */
export function ScrollBar({ box, name }: Props) {
  const thumb = <i id={`${name}_scroll_item`} />;
  const track = (
    <div id={`${name}_scroll_bar`} class="scroll-bar">
      {thumb}
    </div>
  );
  const Place = () => {
    if (track.hidden) return;
    const range = box.scrollHeight - box.clientHeight;
    thumb.style.setProperty('--scrolled', String(box.scrollTop / (range || 1)));
    track.classList.toggle('on', range > 0);
  };
  box.addEventListener('scroll', Place);
  const sizes = new ResizeObserver(Place);
  for (const element of [box, ...box.children]) sizes.observe(element);
  return track;
}

/** `box` with that bar along its edge. */
export const WithScrollBar = ({ box, name }: Props) => (
  <div class="with-scroll-bar">
    {box}
    <ScrollBar box={box} name={name} />
  </div>
);
