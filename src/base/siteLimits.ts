/**
 * How much a site may send: texts in characters, times in ms. Each limit is applied where the text comes in, so that no
 * other code has to deal with endless ones. No honest site reaches them: its largest requests are the metadata of a
 * chain (1 MB) and a runtime upgrade (chains take up to 3 MB, which are 6.3 million characters of hex).
 */
export const siteLimits = {
  /** Of names, symbols and titles: longer ones are cut. */
  name: 250,
  /** Of pages and endpoints. */
  address: 10_000,
  /** Of a message, or a call of an EVM contract: somebody is to read it before they sign. */
  readable: 500_000,
  /** How much of that is drawn: of a text, of one list, of all lists together. More would block the app for seconds. */
  drawn: { text: 20_000, entries: 100, rows: 300 },
  /** Of one request. */
  request: 7_000_000,
  /** Of what is short in all honest requests: a subscription, and a Substrate transaction without its call. */
  short: 10_000,
  /** Of all that a tab's pages send within the time; a page that sends as much once more is closed. */
  flow: { length: 7_500_000, time: 12_500 },
  /**
   * How many requests of a page are open at one time, subscriptions included, and as many that ask a node. The next ones
   * wait, up to `flow.length`.
   */
  openRequests: 100,
  /** How much may wait for the user at one time. For a QR signer a transaction counts twice. */
  waiting: { count: 10, length: 15_000_000 },
  /** Levels of what waits: phones read a list with more than 511 of them as nothing at all. */
  depth: 50,
  /** After this many refusals in a row a site may not ask for a while. */
  refusals: { count: 3, rest: 60_000 },
  /** Known networks that a site may switch on without asking. */
  switchedNetworks: 3,
} as const;

/** The name of a site, or of anything else; "" for what is not a text. */
export const cutName = (name: unknown): string => (typeof name === 'string' ? name.slice(0, siteLimits.name) : '');

/** A page's address, or that of its site alone when it is too long. */
export const cutAddress = (url: string): string =>
  url.length <= siteLimits.address ? url : (/^https?:\/\/[^/?#]{1,300}/i.exec(url)?.[0] ?? '');

/** Whether a value has more levels than these. */
export const isDeeper = (value: unknown, levels: number): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((entry) => isDeeper(entry, levels - 1)));

export function checkReadable(content: unknown): void {
  const text = typeof content === 'string' ? content : (JSON.stringify(content) ?? '');
  if (text.length > siteLimits.readable) throw new Error('This is too long to be read before it is signed');
}
