import { expect, test } from 'vitest';
import { WithPlainColours } from './plainColours';

/**
 * Spaces are dropped, so the expected texts hold none. A sheet without a plain copy gives
 * undefined, as the keyframes case does.
 */
const Plain = (css: string) =>
  /@supports not \(.*?\)\)\{(.*?\})\}/.exec(WithPlainColours(css))?.[1]?.replaceAll(' ', '');

test.each([
  ['a{border:1px solid color-mix(in srgb,var(--tone) 65%,#0000);top:0}', 'a{border:1pxsolidvar(--tone);top:0}'],
  ['a{color:color-mix(in srgb,var(--a, rgb(0,0,0)) 14%,var(--b))}', 'a{color:var(--b)}'],
  ['a{color:color-mix(in srgb,red,blue 70%)}', 'a{color:blue}'],
  ['a{color:color-mix(in srgb,color-mix(in srgb,red 10%,blue) 60%,tan)}', 'a{color:blue}'],
  ['b{top:0}@media print{a{--x:f(color-mix(in srgb,red,tan),color-mix(in srgb,red 5%,tan))}}', 'a{--x:f(red,tan)}'],
  ['@keyframes k{50%{color:color-mix(in srgb,red,tan)}}', undefined],
])('the plain copy of %s', (css, plain) => expect(Plain(css)).toBe(plain));
