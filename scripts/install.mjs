// Plain Node: this runs before any package is there.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'));
const { packages } = readJson('package-lock.json');
/**
 * The lock file's '' entry is the project itself, so only direct dependencies are compared, not
 * the packages that those pull in.
 */
const wanted = Object.keys({ ...packages[''].dependencies, ...packages[''].devDependencies });

const isInstalled = (name) => {
  const folder = `node_modules/${name}`;
  const manifest = `${folder}/package.json`;
  return existsSync(manifest) && readJson(manifest).version === packages[folder].version;
};

// --include=dev brings the development packages even where NODE_ENV is production.
if (!wanted.every(isInstalled)) execSync('npm ci --include=dev', { stdio: 'inherit' });
