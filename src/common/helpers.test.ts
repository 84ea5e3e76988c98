/*
 * Checks the formatting, money, number and session helpers by direct calls with literal results;
 * only the return-address cases share state, the module-wide session.
 */
import { expect, test } from 'vitest';
import { AbbreviateNumber, AbbreviateText, Format, FormatFloat, format, PadLeft } from './format';
import { Exact, Sum } from './money';
import { BitwiseAND, GetRandomArray, InflateTheBetPeople, Range } from './numbers';
import { SetSessionKey, session } from './session';

test('numbers and texts are written as players expect', () => {
  expect([format(1e6, 2), format(1500.5), format(-1500.5, 2), format(0.125, 2), format(0.9 + 0.05)]).toEqual([
    '1,000,000.00',
    '1,500.5',
    '-1,500.50',
    '0.13',
    '0.95',
  ]);
  expect([
    AbbreviateNumber(1500),
    AbbreviateNumber(1500, 1),
    AbbreviateNumber(2e7, 2),
    AbbreviateNumber(-5000),
    AbbreviateNumber(Number.NaN),
  ]).toEqual(['2K', '1.5K', '20M', '-5000', '']);
  expect([AbbreviateText('abcdef', 4), AbbreviateText('abcd', 4), AbbreviateText('ab中文', 3)]).toEqual([
    'abcd...',
    'abcd',
    'ab中',
  ]);
  expect([PadLeft(7, 2), PadLeft('007', 2), PadLeft('123', 2)]).toEqual(['07', '07', '123']);
  expect(FormatFloat(-2.5, 0)).toBe(-2);
  // In a String.replace pattern $& stands for the matched text, but here it must come out
  // literally; {2} has no argument and stays.
  expect(Format('{1} {0} {2}', ['$&', 3])).toBe('3 $& {2}');
});

test('amounts stay exact', () => {
  expect(Sum(Range(1, 1000).map(() => 0.01))).toBe(10);
  expect(Exact(100_000_000.07 - 100_000_000)).toBe(0.07);
  // The raw difference is about -2.8e-17, which rounds to -0. As toBe tells -0 from 0, this needs
  // the + 0 in Exact.
  expect(Exact(0.3 - 0.1 - 0.2)).toBe(0);
});

test('masks, draws and inflated counts', () => {
  // Bit 31 is the sign bit of `&`; without the unsigned shift the result would be negative.
  expect(BitwiseAND(2 ** 31, 45991767380)).toBe(2 ** 31);
  expect(BitwiseAND(2 ** 36, 91447186090)).toBe(2 ** 36);
  // As many draws as there are numbers must give each of them once, whatever the random order.
  expect(GetRandomArray(0, 36, 37).sort((a, b) => a - b)).toEqual(Range(0, 36));
  expect([-1, 10, 11, 20, 21, 30, 31, 40, 41, 100].map(InflateTheBetPeople)).toEqual([
    0, 10, 13, 30, 43, 70, 95, 130, 167, 461,
  ]);
});

test.each([
  ['vendorappapi', 'vendorappapi'],
  ['home.example/a?b=c', 'http://home.example/a?b=c'],
  ['https://home.example', 'https://home.example'],
  ['https%3A%2F%2Fhome.example%2Fa%3Fb%3Dc%26d%3D50%25', 'https://home.example/a?b=c&d=50%'],
  ['home.example%2Fa', 'http://home.example/a'],
  ['/home', '/home'],
  ['%2Fhome.html', '/home.html'],
  ['/home%3Fa%3D1%26b%3D%2526', '/home?a=1&b=%26'],
  ['javascript%3Aalert(1)', undefined],
  ['%', undefined],
  ['javascript:alert(1)', undefined],
  ['javascript:alert(document.cookie)', undefined],
  ['httpx:alert(1)', undefined],
  ['undefined', undefined],
])('the return address %s is %s', (value, returnurl) => {
  // A refused value leaves the session as it was, so the address from the case before would
  // remain.
  session.returnurl = undefined;
  SetSessionKey('returnurl', value);
  expect(session.returnurl).toBe(returnurl);
});
