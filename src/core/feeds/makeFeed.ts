import { lazySubscribeMessage } from '@/core/messages/client';
import { feeds, type FeedType, type Nothing, type PushOf, type ReplyOf } from '@/core/messages/contract';
import type { Feed, SliceName } from './DataContext';

/** A subscription whose every value goes into the store, the first answer included unless `onReply` differs. */
export function makeFeed<Type extends FeedType>(
  name: string,
  slice: SliceName,
  message: Type,
  onValue: (value: PushOf<Type> | ReplyOf<Type>) => void,
  onReply: (reply: ReplyOf<Type>) => void = onValue,
): Feed {
  const request: Nothing = {};
  return {
    ...lazySubscribeMessage<Type>(message, request, onReply, onValue),
    name,
    relatedStores: [slice],
    isStartImmediately: feeds[message] === 'at once',
  };
}
