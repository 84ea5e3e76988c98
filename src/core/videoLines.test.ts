/*
 * Checks path templates on their own, then the video lines that use them. The first half evaluates
 * or refuses single expressions; the second builds lines from a list and asks them for paths, so
 * it also covers the built-in templates.
 */
import { describe, expect, test } from 'vitest';
import { ParseExpression } from './pathTemplate';
import { BuildLines, DefaultLineIndex } from './videoLines';

describe('path templates', () => {
  // `+` works from left to right: 1+2 is 3 until 'x' turns the sum into text, after which 1 and 2
  // are appended as digits. `status` is not supplied, and that does not equal 0.
  test.each([
    ['1+2*3-4', 3],
    ['-(2-5)', 3],
    ["1+2+'x'+1+2", '3x12'],
    ["co=='zq'&&groupID>=5?'a':ui?'b':'c'", 'a'],
    ["status==0?'passed':'not passed'", 'not passed'],
    ["'a'<'b'||0", true],
    ["'a?b:c'", 'a?b:c'],
  ])('%s is %s', (source, value) => {
    expect(ParseExpression(source)({ co: 'zq', groupID: 5 })).toBe(value);
  });

  test.each(['', 'alert(1)', 'constructor', 'groupID=1', '(1', '1?2', "'open", '1 2', 'co.length'])(
    'refuses "%s"',
    (source) => {
      expect(() => ParseExpression(source)).toThrow(SyntaxError);
    },
  );
});

describe('video lines', () => {
  // Table 4 on channel 2 gives 10000+17150+4-20 = 27134, while table 32 has a fixed number that
  // ignores quality and channel.
  test.each([
    ['flv', { gameID: 102, groupID: 10005, channel: 0, videoQuality: 2 }, 'dt5/360p.flv'],
    ['hls', { gameID: 101, groupID: 3, channel: 1, videoQuality: 0 }, 'live3f/480p.m3u8'],
    ['hls', { gameID: 101, groupID: 3, channel: 1, videoQuality: 3 }, 'live3f/720p.m3u8'],
    ['ws', { gameID: 101, groupID: 32, channel: 1, videoQuality: 1 }, '/37151'],
    ['ws', { gameID: 101, groupID: 4, channel: 2, videoQuality: 1 }, '/27134'],
    ['ws', { gameID: 105, groupID: 2, videoQuality: 0 }, '/'],
    ['ws', { gameID: 301, groupID: 2, seatNo: 3 }, '/57253'],
    ['ws', { gameID: 129, groupID: 1 }, ''],
  ] as const)('built-in %s path of %o', (type, parameters, path) => {
    expect(BuildLines(type, 'base')[0]?.GetPath(parameters)).toBe(path);
  });

  // The blank second entry yields no line but still uses up a number, hence Line3. Two lines are
  // flagged, and the first wins.
  test('fills in labels, finds the default line and keeps the built-in templates that a line does not replace', () => {
    const lines = BuildLines('flv', " a,,, ; ;b,, 1 ,101:'own'+groupID;c,Third,1");
    expect(lines.map(({ base, label }) => `${base} ${label}`)).toEqual(['a Line1', 'b Line3', 'c Third']);
    expect(DefaultLineIndex(lines)).toBe(1);
    expect([101, 103].map((gameID) => lines[1]?.GetPath({ gameID, groupID: 2 }))).toEqual(['own2', 'rou2/720p.flv']);
    expect(() => BuildLines('flv', 'a,,,no game')).toThrow();
  });
});
