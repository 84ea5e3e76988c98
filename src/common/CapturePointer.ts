const Refuse = (event: Event) => event.cancelable && event.preventDefault();

/** Gives `element` the whole of the drag that `event` begins. */
export function CapturePointer(element: HTMLElement, event: PointerEvent): void {
  element.setPointerCapture(event.pointerId);
  // After a quick drag Chrome would start a fling that moves nothing, and spend the next tap on stopping it.
  element.addEventListener('touchmove', Refuse, { passive: false });
  element.addEventListener('lostpointercapture', () => element.removeEventListener('touchmove', Refuse), {
    once: true,
  });
}
