import { detectTranslate } from '@/base/detectTranslate';

/** Host and port of a page's address; fails for other schemes. */
export function stripUrl(url: string | undefined): string {
  if (!url || !/^(http|https|ipfs|ipns):/.test(url)) throw new Error(detectTranslate('Invalid URL for provider'));
  return url.split('/')[2] ?? '';
}
