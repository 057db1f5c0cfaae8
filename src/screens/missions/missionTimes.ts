import { customFormatDate } from '@/base/dates/customFormatDate';
import type { MissionPoolInfo } from '@/core/store/records/missions';

export type TagStatusType = 'upcoming' | 'live' | 'claimable' | 'archived';

type Times = Pick<MissionPoolInfo, 'start_time' | 'end_time'>;

const UNKNOWN = 'TBD';

const formatTime = (time: Times['start_time']) =>
  (time && customFormatDate(new Date(time), '#DD# #MMM# #YYYY#')) || UNKNOWN;

/** In English and in the phone's time zone: "05 Mar 2024 - TBD". */
export const getTimeline = ({ start_time, end_time }: Times): string =>
  start_time || end_time ? `${formatTime(start_time)} - ${formatTime(end_time)}` : UNKNOWN;

/** The service's own word for it plays no part. */
export function getStatus({ start_time, end_time }: Times): TagStatusType {
  if (!start_time || !end_time) return 'upcoming';
  const now = Date.now();
  if (now < new Date(start_time).getTime()) return 'upcoming';
  if (now > new Date(end_time).getTime()) return 'archived';
  // A time that makes no date is none.
  return Number.isNaN(new Date(start_time).getTime() + new Date(end_time).getTime()) ? 'upcoming' : 'live';
}
