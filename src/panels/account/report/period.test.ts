/*
 * Checks the report ranges against fixed moments on the casino's clock, repeated with the device
 * in three distant zones. The expected texts are the same in each zone, so a calculation that
 * leaned on local time would fail. The moments sit on both sides of the noon and seven o'clock
 * boundaries and cross a month, a leap day and a year.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { GetDateRange, Period } from './period';

const { Today, ThisWeek, LastWeek } = Period;

// Restores TZ, so that a stubbed zone does not reach later tests.
afterEach(() => vi.unstubAllEnvs());

describe.each(['Asia/Shanghai', 'America/Los_Angeles', 'Pacific/Kiritimati'])('on a device in %s', (zone) => {
  // 11 March 2024 is a Monday, the day after Los Angeles put its clocks forward.
  it.each([
    ['2024-03-11T10:00', 'zq', Today, '2024-3-10 12:00:00', '2024-3-11 11:59:59'],
    ['2024-03-11T10:00', 'zq', ThisWeek, '2024-3-4 12:00:00', '2024-3-11 11:59:59'],
    ['2024-03-11T10:00', 'zq', LastWeek, '2024-2-26 12:00:00', '2024-3-4 11:59:59'],
    ['2024-03-11T12:00', 'zq', Today, '2024-3-11 12:00:00', '2024-3-12 11:59:59'],
    ['2024-03-11T12:00', 'zq', ThisWeek, '2024-3-11 12:00:00', '2024-3-12 11:59:59'],
    ['2024-03-11T12:00', 'zq', LastWeek, '2024-3-4 12:00:00', '2024-3-11 11:59:59'],
    ['2025-01-01T00:30', 'zq', Today, '2024-12-31 12:00:00', '2025-1-1 11:59:59'],
    ['2024-03-01T06:59', 'qe', Today, '2024-2-29 07:00:00', '2024-3-1 06:59:59'],
    ['2024-03-01T07:00', 'qe', Today, '2024-3-1 07:00:00', '2024-3-2 06:59:59'],
  ])('at %s on the casino’s clock, brand %s, period %i', (time, brand, period, startTime, endTime) => {
    vi.stubEnv('TZ', zone);
    // The suffix fixes the moment at UTC+8; without it the time would be parsed in the stubbed
    // zone.
    expect(GetDateRange(period, brand, Date.parse(`${time}+08:00`))).toEqual({ startTime, endTime });
  });
});
