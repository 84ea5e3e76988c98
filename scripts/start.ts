/*
 * Builds the site in a child process, serves `dist` with the demo server and prints the address
 * and the demo login. A first build that fails ends the process with code 1 before the server
 * starts. With `--dev` the flag is passed on to the build, and `src` and `assets` are watched for
 * changes after that.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { watch } from 'node:fs';
import { demoMember, StartDemoServer } from '../demo-server/server';

const bDev = process.argv.includes('--dev');

/** In a process of its own, so that a rebuild reads the changed texts and page tables too. */
async function Build(): Promise<boolean> {
  const flags = bDev ? ['--dev'] : [];
  const build = spawn(process.execPath, [...process.execArgv, 'scripts/build.ts', ...flags], { stdio: 'inherit' });
  const [code] = await once(build, 'exit');
  return code === 0;
}

function RebuildOnChange(): void {
  // Builds are chained on this promise, so two never write at once. A nonzero exit code only
  // resolves to false, and the next change builds again.
  let building = Promise.resolve(true);
  let timer: NodeJS.Timeout | undefined;
  for (const folder of ['src', 'assets']) {
    watch(folder, { recursive: true }, () => {
      // Both folders share the timer, so a burst of changes starts one build, 100 ms after the
      // last of them.
      clearTimeout(timer);
      timer = setTimeout(() => {
        building = building.then(Build);
      }, 100);
    });
  }
}

if (!(await Build())) process.exit(1);
const port = Number(process.env.PORT || 8080);
const server = await StartDemoServer({ root: 'dist', port }).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is in use. Name another in the environment variable PORT.`);
  process.exit(1);
});
if (bDev) RebuildOnChange();
console.log(`
  Open ${server.url}
  Log in as ${demoMember.account} with the password ${demoMember.password}, or as a guest. The money is play money.
`);
