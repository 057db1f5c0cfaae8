/*
 * Describes the shape that each kind of item must have, and filters lists and histories by it. The
 * forms are put together once from shared pieces and wrapped in readers, which return matching
 * items unchanged and drop the others one by one. Downloaded lists and restored state pass through
 * the same readers, so later code can rely on the checked fields.
 */
import { absentOr, either, listOf, number, record, text, type Form } from '@/base/forms';
import { isRecord } from '@/base/isRecord';
import type {
  AppBannerData,
  AppConfirmationData,
  AppPopupData,
  ContentShowHistory,
  ContentShowHistoryMap,
} from '@/core/store/records/staticContent';

/**
 * Any text passes as a comparison here; one that conditions.ts doesn't know is never met.
 */
const amount = { comparison: text, value: absentOr(either(text, number)) };
const content = {
  id: either(text, number),
  position: text,
  conditions: absentOr(
    record({
      'condition-balance': absentOr(listOf(record({ ...amount, chain_asset: text }))),
      'condition-earning': absentOr(listOf(record({ ...amount, pool_slug: text }))),
    }),
  ),
};
/**
 * A list of platforms is required, since fetchContent calls includes on it without a check.
 */
const info = { platforms: listOf(text), start_time: either(text, number), stop_time: either(text, number) };
const parameters = absentOr(listOf(record({ property: text, value: text })));
const action = absentOr(record({ url: absentOr(text) }));
const instruction = absentOr(record({ group: text, slug: text, confirm_label: text, cancel_label: text }));

/**
 * One malformed button drops the whole pop-up. The form doesn't mention priority, so any value
 * passes, and chooseForPhones has to test whether it is a number.
 */
const popup = record({
  ...content,
  repeat: absentOr(text),
  repeat_every_x_days: absentOr(number),
  info: record({ ...info, name: absentOr(text) }),
  content: absentOr(text),
  buttons: absentOr(listOf(record({ id: either(text, number), label: text, color: text, action, instruction }))),
});
const banner = record({
  ...content,
  position_params: parameters,
  info: record(info),
  media: text,
  action,
  instruction,
});
/**
 * No info is asked for: confirmations aren't chosen by platform or time.
 */
const confirmation = record({
  ...content,
  position_params: parameters,
  content: text,
  confirm_label: text,
  cancel_label: text,
});
const showing = record({ lastShowTime: number, showTimes: number });

/**
 * Anything but an array gives an empty list, so an absent field or the text of a web page does no
 * harm to callers that expect a list.
 */
const reader =
  <Item>(form: Form) =>
  (list: unknown): Item[] =>
    Array.isArray(list) ? list.filter((item): item is Item => form(item)) : [];

// What the service sends, and what earlier builds have stored of it: only items that the app can show are taken.
export const readPopups = reader<AppPopupData>(popup);
export const readBanners = reader<AppBannerData>(banner);
export const readConfirmations = reader<AppConfirmationData>(confirmation);

/**
 * A malformed entry is dropped alone. If its item is sent again, fetchContent gives it a new entry
 * that starts from zero.
 */
export const readHistory = (history: unknown): ContentShowHistoryMap =>
  Object.fromEntries(
    Object.entries(isRecord(history) ? history : {}).filter((entry): entry is [string, ContentShowHistory] =>
      showing(entry[1]),
    ),
  );

/** What the last start has stored, for the store's own reading of it. */
export const restoreContent = <Stored extends Record<string, unknown> | undefined>(stored: Stored): Stored =>
  stored && {
    ...stored,
    appPopupData: readPopups(stored['appPopupData']),
    appBannerData: readBanners(stored['appBannerData']),
    appConfirmationData: readConfirmations(stored['appConfirmationData']),
    popupHistoryMap: readHistory(stored['popupHistoryMap']),
    bannerHistoryMap: readHistory(stored['bannerHistoryMap']),
    confirmationHistoryMap: readHistory(stored['confirmationHistoryMap']),
  };
