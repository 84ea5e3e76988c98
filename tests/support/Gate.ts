/** Holds something up until the test lets it go on. */
export function Gate() {
  let Release = () => {};
  const promise = new Promise<void>((resolve) => {
    Release = resolve;
  });
  return { promise, Release };
}
