import { fillSentence } from '@/base/fillSentence';
import { i18n } from '@/i18n/i18n';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** "1 d 7 hr": of two units, the smaller one rounded up. */
function describeDuration(time: number): string {
  const [large, largeName, small, smallName] = time < DAY ? [HOUR, 'hr', MINUTE, 'm'] : [DAY, 'd', HOUR, 'hr'];
  const parts = [
    [Math.floor(time / large), largeName],
    [Math.ceil((time % large) / small), smallName],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map((part) => part.join(' '))
    .join(' ');
}

/** When an unstaking can be withdrawn. Times are in ms, the waiting time in hours. */
export function getWaitingTime(now: number, withdrawalTime?: number, waitingHours?: number): string {
  const { automaticWithdrawal, availableForWithdrawal, withdrawableIn } = i18n.earningScreen.withdrawInfo;
  if (!withdrawalTime && !waitingHours) return automaticWithdrawal;
  const rest = withdrawalTime ? withdrawalTime - now : (waitingHours ?? 0) * HOUR;
  return rest <= 0 ? availableForWithdrawal : fillSentence(withdrawableIn, { time: describeDuration(rest) });
}
