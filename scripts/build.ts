/*
 * Builds the client into dist/; the --dev flag selects the development build.
 */
import { BuildClient } from './build/client';

await BuildClient({ out: 'dist', bDev: process.argv.includes('--dev') });
console.log('Built dist/');
