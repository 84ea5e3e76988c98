import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { Range } from '../../src/common/numbers';

/**
 * Gives a test worker and its browser one core, on Linux. A browser's threads wait less for one another there than spread
 * over all, and the whole takes a fifth less time.
 */
export function TakeCore(worker: number): void {
  if (process.platform !== 'linux') return;
  const [, allowed = ''] = /^Cpus_allowed_list:\s*(.+)$/m.exec(readFileSync('/proc/self/status', 'utf8')) ?? [];
  const cores = allowed.split(',').flatMap((range) => {
    const [first = 0, last = first] = range.split('-').map(Number);
    return Range(first, last);
  });
  spawnSync('taskset', ['-cp', `${cores[worker % cores.length]}`, `${process.pid}`]);
}
