/*
 * Gathers the licence texts of the shipped libraries into one string. Libraries listed in the
 * authors table come first, with the MIT text filled in; the others follow in the lock file's
 * order, each with the LICENSE file from its installed folder. The packages must therefore be
 * installed before this runs.
 */
import { readFileSync } from 'node:fs';

/** The authors of libraries that name the MIT licence and bring no copy. The second is a part of mpegts.js. */
const authors: Record<string, string> = {
  'embla-carousel': 'David Jerleke',
  'webworkify-webpack': 'Boris Sirota',
};

const Mit = (author: string) => `The MIT License (MIT)

Copyright (c) ${author}

Permission is hereby granted, free of charge, to any person obtaining a copy
of this software and associated documentation files (the "Software"), to deal
in the Software without restriction, including without limitation the rights
to use, copy, modify, merge, publish, distribute, sublicense, and/or sell
copies of the Software, and to permit persons to whom the Software is
furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all
copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR
IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY,
FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE
AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER
LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM,
OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE
SOFTWARE.
`;

/** The licences of the libraries that the build ships, which ask for a copy. */
export function Licences(): string {
  const lock: { packages: Record<string, { dev?: boolean }> } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
  const texts = Object.entries(authors).map(([name, author]) => `${name}\n\n${Mit(author)}`);
  for (const [folder, { dev }] of Object.entries(lock.packages)) {
    const name = folder.replace('node_modules/', '');
    // The lock file lists the project itself under an empty name, which is passed over, as are
    // development packages and those already covered by the table. A package without a LICENSE
    // file makes the read throw, so the build stops until it is dealt with.
    if (name && !dev && !authors[name]) texts.push(`${name}\n\n${readFileSync(`${folder}/LICENSE`, 'utf8')}`);
  }
  return texts.join('\n\n');
}
