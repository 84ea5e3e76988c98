// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { main_ui_tick } from './main_ui_tick';

afterEach(() => vi.useRealTimers());

test('the tick runs input before other steps, drops what a reset finds, and asks for no frames while idle', () => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
  const ran: string[] = [];
  main_ui_tick.Queue(() => ran.push('first'));
  main_ui_tick.Queue(() => ran.push('second'));
  // A bare push asks for no frame; the Queue calls above already have.
  main_ui_tick.priorityFunArr.push(() => ran.push('input'));
  vi.advanceTimersToNextFrame();
  expect(ran).toEqual(['input']);
  vi.advanceTimersToNextFrame();
  expect(ran).toEqual(['input', 'first', 'second']);

  main_ui_tick.Queue(() => ran.push('dropped'));
  main_ui_tick.Reset();
  vi.advanceTimersToNextFrame();
  // Only the frame functions are faked, so a count of zero means that no further frame is pending.
  expect(vi.getTimerCount()).toBe(0);

  main_ui_tick.priorityFunArr.push(() => ran.push('before the page was hidden'));
  document.dispatchEvent(new Event('visibilitychange'));
  main_ui_tick.Queue(() => ran.push('later'));
  vi.advanceTimersToNextFrame();
  // The first three entries are from the steps above; neither the reset step nor the input pushed
  // before the visibility change may follow them.
  expect(ran.slice(3)).toEqual(['later']);
});
