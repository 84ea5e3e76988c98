/** Runs a step whose failure must not stop the steps after it. */
export function Guard(step: () => void): void {
  try {
    step();
  } catch (error) {
    console.error(error);
  }
}
