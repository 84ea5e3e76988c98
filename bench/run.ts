import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

// Runs every benchmark, or those whose names are given: npm run bench -- lobby room
const wanted = process.argv.slice(2);
for (const file of readdirSync('bench').sort()) {
  const name = /^(.+)\.bench\.ts$/.exec(file)?.[1];
  if (!name || (wanted.length > 0 && !wanted.includes(name))) continue;
  console.log(`\n${name}`);
  const { status } = spawnSync(process.execPath, [...process.execArgv, `bench/${file}`], { stdio: 'inherit' });
  if (status !== 0) process.exitCode = 1;
}
