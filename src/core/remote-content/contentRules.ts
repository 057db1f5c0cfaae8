import type { ContentWindow, PositionParam } from '@/core/store/records/staticContent';

const DAY = 24 * 60 * 60 * 1000;

/** In ms. */
const intervals: Partial<Record<string, number>> = { daily: DAY, weekly: 7 * DAY, monthly: 30 * DAY };

export const getHistoryKey = ({ position, id }: { position: string; id: string | number }): string =>
  `${position}-${id}`;

export function checkPopupExistTime(info: Partial<ContentWindow> | undefined, now = Date.now()): boolean {
  if (!info?.start_time || !info.stop_time) return false;
  return new Date(info.start_time).getTime() <= now && now <= new Date(info.stop_time).getTime();
}

/** Whether it is time to show something again. A number of days takes precedence over `repeat`. */
export function checkPopupVisibleByFrequency(
  repeat: string | null | undefined,
  lastShowTime: number,
  showTimes: number,
  repeatEveryXDays?: number | null,
): boolean {
  const pause = Date.now() - lastShowTime;
  if (repeatEveryXDays) return pause > repeatEveryXDays * DAY;
  if (repeat === 'every_time') return true;
  if (repeat === 'once') return showTimes < 1;
  const interval = intervals[repeat || 'daily'];
  return interval !== undefined && pause > interval;
}

const properties: Partial<Record<string, PositionParam['property']>> = {
  token_detail: 'tokenSlug',
  earning: 'poolSlug',
};

/** Whether something is meant for this token or pool. Groups carry the symbol in their slug, so a part of it will do. */
export function checkPositionParam(
  position: string,
  parameters: PositionParam[] | null | undefined,
  value: string,
): boolean {
  const known = properties[position];
  if (!parameters?.length || !known) return true;
  const slug = value.toLowerCase();
  return parameters.some(({ property, value: part }) => property === known && slug.includes(part.toLowerCase()));
}
