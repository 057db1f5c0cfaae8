import type { Handlers, MessageType, ServedType } from '@/core/messages/contract';

/** What a handler learns about a request besides its data. */
export interface Call {
  id: string;
  /** The page's address; absent for the app's own requests. */
  origin?: string;
  /** Runs once when the caller gives up: a subscription that is cancelled, a page that leaves before it was answered. */
  onCancel: (cleanUp: () => void) => void;
}

/** The control messages, answered also before the keyring is there. */
export type ControlType = Extract<ServedType, `mobile(${string}`>;
/** What the areas have to serve; "subscription.cancel" is the transport's own. */
export type AreaType = Exclude<ServedType, ControlType | 'pri(subscription.cancel)'>;

/** The handlers of some types, checked against the contract. */
export type AreaHandlers<Type extends MessageType = ServedType> = Handlers<Call, Type>;
