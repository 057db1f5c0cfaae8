import { isRecord } from '@/base/isRecord';
import { originOf } from '@/platform/web-view/originOf';
import type { PageMessage } from '@/platform/web-view/types';
import { BrowserService, type BrowserServiceOptions } from './BrowserService';
import { createFlowMeter } from './createFlowMeter';
import { plainTextMark } from './pageScripts';

/** For messages that overtake the news of their page: how long they are kept, how many, and how long each may be. */
const early = { time: 1_000, count: 20, length: 10_000 };

/** In characters. */
const LONG = 1_000_000;

/** As the script in the page forwards it. */
interface Forwarded {
  /** A text of the document's own. */
  document: string;
  /** In the first message of a document that is nothing but a text. */
  mark: unknown;
  id: unknown;
  message: unknown;
  request: unknown;
}

/** Undefined for a text that is not a record or list: the tab offers to share such a text. */
function readMessage(data: string): Partial<Forwarded> | undefined {
  try {
    const value: unknown = JSON.parse(data);
    if (typeof value === 'object') return isRecord(value) ? value : {};
  } catch {
    // a plain text
  }
  return undefined;
}

/** The script in the page puts it first, so that an endless text need not be unpacked. */
const readId = (data: string): string | undefined => /^\{"id":"([^"\\]{1,100})"/.exec(data.slice(0, 200))?.[1];

export interface TabRelayOptions extends Omit<BrowserServiceOptions, 'url'> {
  onText: (text: string) => void;
  /** The tab's pages have sent more than the app can read. The relay has ended. */
  onFlood: () => void;
}

/** Makes sure that each document of a tab has a relay of its own, and that only the tab's page speaks through it. */
export class TabRelay {
  private service: BrowserService | undefined;
  /** Of the page that the tab shows. */
  private url = '';
  private document: string | undefined;
  private isPlainText = false;
  /** Until the next load nothing of a denied page is relayed. */
  private isDenied = false;
  private early: { message: PageMessage; time: number }[] = [];
  /** Goes on when the page changes: it could load itself again. */
  private readonly measure = createFlowMeter();

  constructor(private readonly options: TabRelayOptions) {}

  /** Also for a page that only changes its own address: it keeps its relay. */
  onLoadStart(url: string): void {
    const isSameSite = originOf(url) === originOf(this.url);
    this.url = url;
    if (isSameSite && this.service && !this.isDenied) this.service.checkPhishing(url);
    else this.begin(undefined);
    const waiting = this.early.filter(({ time }) => Date.now() - time < early.time);
    this.early = [];
    for (const { message } of waiting) if (message.origin === originOf(url)) this.read(message);
  }

  /** What frames inside the page send counts as the page's, too. */
  onMessage(message: PageMessage): void {
    const { data, origin } = message;
    const verdict = this.measure(data.length);
    if (verdict === 'pass') {
      this.read(message);
    } else if (verdict === 'refuse') {
      const id = readId(data);
      if (id !== undefined && origin === originOf(this.url)) this.service?.refuse(id);
    } else if (this.url !== '') {
      this.close();
      this.options.onFlood();
    }
  }

  /** The tab or its web view is closed. */
  close(): void {
    this.service?.onDisconnect();
    this.service = undefined;
    this.url = '';
  }

  private read(message: PageMessage): void {
    const { data, origin } = message;
    if (origin !== originOf(this.url)) {
      // A frame inside the page. Or a new page whose first message came before the news that it is loading.
      if (data.length <= early.length) this.early = [...this.early, { message, time: Date.now() }].slice(-early.count);
      return;
    }
    const forwarded = readMessage(data);
    if (!forwarded) {
      if (this.isPlainText) this.options.onText(data);
      return;
    }
    if (this.isDenied) return;
    const { document, mark, id, message: type, request } = forwarded;
    if (typeof document === 'string' && document !== this.document) {
      // The relay that came with the site belongs to its first document.
      if (this.document === undefined) this.document = document;
      else this.begin(document);
      this.isPlainText = mark === plainTextMark;
    }
    const { service } = this;
    if (typeof id !== 'string' || typeof type !== 'string' || !service) return;
    const relay = () => service.onMessage({ id, message: type, request, origin }, data.length);
    // Reading a long one has held the app's thread, and passing it on does so again: touches get through in between.
    if (data.length > LONG) setTimeout(relay);
    else relay();
  }

  private onDenied(): void {
    this.isDenied = true;
    this.options.onHandlePhishing();
  }

  private begin(document: string | undefined): void {
    this.service?.onDisconnect();
    this.document = document;
    this.isPlainText = false;
    this.isDenied = false;
    this.service = /^https?:/.test(this.url)
      ? new BrowserService({ ...this.options, url: this.url, onHandlePhishing: () => this.onDenied() })
      : undefined;
  }
}
