import { GetBrand } from '../../../common/brands';

export const Period = { Today: 0, ThisWeek: 1, LastWeek: 2 } as const;

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** The casino keeps its books on UTC+8, whatever the device's zone. */
const ZONE_OFFSET = 8 * HOUR;

function Written(time: number): string {
  const date = new Date(time);
  const clock = date.toISOString().slice(11, 19);
  return `${date.getUTCFullYear()}-${date.getUTCMonth() + 1}-${date.getUTCDate()} ${clock}`;
}

/** A report period on the casino's clock. Its days begin at noon, or when the brand says; its weeks on Monday. */
export function GetDateRange(period: number, brand: string, now: number): { startTime: string; endTime: string } {
  const boundary = (GetBrand(brand).dayBegins ?? 12) * HOUR;
  const today = Math.floor((now + ZONE_OFFSET - boundary) / DAY) * DAY + boundary;
  const monday = today - ((new Date(today).getUTCDay() + 6) % 7) * DAY;
  const [start, end] =
    period === Period.LastWeek
      ? [monday - 7 * DAY, monday]
      : [period === Period.ThisWeek ? monday : today, today + DAY];
  return { startTime: Written(start), endTime: Written(end - 1000) };
}
