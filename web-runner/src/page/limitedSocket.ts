import { LONGEST_ANSWER } from '@/base/fetchWithin';

/** In characters, of one connection: the libraries keep answers that nobody has asked for. */
const MOST = 300_000_000;
/** In ms: the next endless one from the same address would hold the engine again. */
const REST = 60_000;

const restsUntil = new Map<string, number>();

/** Ends a connection whose other side sends an endless message, before a library reads it. */
class LimitedSocket extends WebSocket {
  constructor(...given: ConstructorParameters<typeof WebSocket>) {
    const [address = ''] = String(given[0]).split('?'); // a relay's ends with a new key each time
    if (performance.now() < (restsUntil.get(address) ?? 0)) throw new Error('This address sends too long messages');
    super(...given);
    let received = 0;
    this.addEventListener('message', (event: MessageEvent<unknown>) => {
      const { data } = event;
      if (typeof data !== 'string') return;
      received += data.length;
      // What is longer than any text can be comes as an empty one.
      if (data === '' || data.length > LONGEST_ANSWER) restsUntil.set(address, performance.now() + REST);
      else if (received <= MOST) return;
      event.stopImmediatePropagation();
      this.close();
    });
  }
}

// The libraries take the class that is there when they are loaded.
globalThis.WebSocket = LimitedSocket;
