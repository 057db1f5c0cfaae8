import { PageMessageOrigin } from '@/core/messages/records/transport';

export const EXTENSION_PREFIX: string = process.env.EXPO_PUBLIC_EXTENSION_PREFIX ?? '';
export const ID_PREFIX: string = process.env.EXPO_PUBLIC_ID_PREFIX || EXTENSION_PREFIX;

export const MESSAGE_ORIGIN_PAGE = EXTENSION_PREFIX + PageMessageOrigin.PAGE;
export const MESSAGE_ORIGIN_CONTENT = EXTENSION_PREFIX + PageMessageOrigin.CONTENT;

let count = 0;

/** One counter for everything that talks to the engine: two ids of the same millisecond differ. */
export function getId(): string {
  count += 1;
  return `${ID_PREFIX}.${Date.now()}.${count}`;
}
