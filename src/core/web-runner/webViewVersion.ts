import { WEBVIEW_ANDROID_SYSTEM_MIN_VERSION } from '@/base/constants';

/** Null when the user agent names no Chrome or Chromium. */
export function isOutdatedWebView(userAgent: string): boolean | null {
  const major = Number(/\bChrom(?:e|ium)\/(\d+)\./.exec(userAgent)?.[1] ?? 0);
  return major === 0 ? null : major <= WEBVIEW_ANDROID_SYSTEM_MIN_VERSION;
}
