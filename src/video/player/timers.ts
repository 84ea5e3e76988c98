// Timers that end with the start that they belong to.

export function After(milliseconds: number, Run: () => void, signal: AbortSignal): void {
  const timer = setTimeout(Run, milliseconds);
  signal.addEventListener('abort', () => clearTimeout(timer));
}

export function Every(milliseconds: number, Run: () => void, signal: AbortSignal): void {
  const timer = setInterval(Run, milliseconds);
  signal.addEventListener('abort', () => clearInterval(timer));
}
