// A busy server and a scrolling player, for the benchmarks of the lobby's pages.

import { availableParallelism, loadavg } from 'node:os';
import { setTimeout as Sleep } from 'node:timers/promises';
import type { Locator } from '@playwright/test';
import { LOBBY } from '../src/protocol/gameID';
import type { Client } from '../tests/support/Client';

export const CPU_SLOWDOWN = 4;
const SECONDS = 8;
/** Design pixels a second. */
const SCROLL_SPEED = 1200;

/** Plays the tables in turn, as fast as it takes to keep up the rate. Gives the number of messages sent. */
export async function Flood({ server }: Client, messagesPerSecond: number): Promise<number> {
  const [socket] = server.Sockets(LOBBY);
  if (!socket) throw new Error('The lobby is not connected');
  const { Send } = socket;
  let sent = 0;
  socket.Send = (...message) => {
    sent++;
    Send.apply(socket, message);
  };
  const { tables, random } = server.casino;
  const start = performance.now();
  for (let seconds = 0; seconds < SECONDS; seconds = (performance.now() - start) / 1000) {
    while (sent < seconds * messagesPerSecond) tables[random.Between(0, tables.length - 1)]?.Step();
    await Sleep(5);
  }
  socket.Send = Send;
  return sent;
}

/** Scrolls down and up again for `SECONDS`, and gives the length of every task over 50 ms in that time. */
export const Scroll = (list: Locator): Promise<number[]> =>
  list.evaluate(
    async (grid, [seconds = 0, speed = 0]) => {
      let box = grid;
      while (box.parentElement && getComputedStyle(box).overflowY !== 'auto') box = box.parentElement;
      const range = box.scrollHeight - box.clientHeight;
      if (range <= 0) throw new Error('The cards do not scroll');
      // The task that brings this script into the page is not the client's.
      await new Promise(requestAnimationFrame);
      const tasks: number[] = [];
      const observer = new PerformanceObserver((list) => tasks.push(...list.getEntries().map((task) => task.duration)));
      observer.observe({ type: 'longtask' });
      const start = performance.now();
      for (let elapsed = 0; elapsed < seconds; elapsed = (performance.now() - start) / 1000) {
        box.scrollTop = range - Math.abs(range - ((elapsed * speed) % (2 * range)));
        await new Promise(requestAnimationFrame);
      }
      return tasks;
    },
    [SECONDS, SCROLL_SPEED],
  );

export function WarnIfBusy(): void {
  if ((loadavg()[0] ?? 0) > availableParallelism() / 2) console.log('This machine is busy, so the times are too long.');
}
