/*
 * Pins how follow lists are edited and read as text, broken pieces included.
 */
import { expect, test } from 'vitest';
import { FollowedIDs, WithFollowed, WithoutFollowed } from './followList';

// Separators are stripped from the name, so "x;9,1,Eve" cannot become a second entry.
test.each([
  ['', 'Ann', '7,3,Ann;'],
  ['1,1,A;2,2,B;', 'Ann', '1,1,A;2,2,B;7,3,Ann;'],
  ['1,1,A;2,2', 'Ann', '1,1,A;7,3,Ann;'],
  ['', 'x;9,1,Eve', '7,3,x91Eve;'],
])('following onto "%s" as "%s"', (list, name, expected) => {
  expect(WithFollowed(list, 7, 3, name)).toBe(expected);
});

test('unfollowing keeps the order of the others and drops broken pieces', () => {
  // Ids are compared as whole numbers, so 70 survives removing 7.
  expect(WithoutFollowed('70,1,A;7,2,B;oops;3,1;5,1,C;', 7)).toBe('70,1,A;5,1,C;');
});

test('ids skip the pieces that have none', () => {
  expect(FollowedIDs('debug:x;4,a.png,A;;12,b.png,B;')).toEqual([4, 12]);
});
