import { Subscribers } from '../subscribers';

const events = new Map<string, Subscribers<unknown[]>>();

function subscribersOf(name: string): Subscribers<unknown[]> {
  const subscribers = events.get(name) ?? new Subscribers();
  events.set(name, subscribers);
  return subscribers;
}

/** The app-wide event bus. Listeners run at once, in the order in which they were added. */
export const deviceEvents = {
  emit(name: string, ...args: unknown[]): void {
    subscribersOf(name).call(...args);
  },

  /** The listener states what its event carries. */
  on(name: string, listener: (...args: never[]) => void): () => void {
    return subscribersOf(name).add((...args) => listener(...(args as never[])));
  },
};
