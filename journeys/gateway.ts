import type { Page } from '@playwright/test';
import { localWorld, substrateChains } from '../dev/world/settings.ts';

/** What comes between the wallet and the nodes when a signed transaction passes. */
export interface Trouble {
  /** The node gets the transaction all the same. */
  isTaken: boolean;
  /** What the wallet hears; without it the line breaks. */
  error?: { code: number; message: string };
  /** Nobody reports what has become of a transaction. */
  isBlind?: boolean;
  /** It hits the first transaction alone, however often that is sent. */
  isForOne?: boolean;
}

interface Call {
  id: number;
  method: string;
  params: unknown[];
}

const SUBMISSIONS = ['eth_sendRawTransaction', 'author_submitExtrinsic'];
const LOOKS = ['eth_getTransactionReceipt', 'eth_getTransactionByHash', 'chain_getBlock', 'author_pendingExtrinsics'];
const headers = { 'access-control-allow-origin': '*' };

/** A gateway in front of the local world's chains that makes trouble on request. Open it before the app. */
export async function openGateway(page: Page) {
  let trouble: Trouble | null = null;
  let first: unknown;
  function hits(transaction: unknown): boolean {
    first ??= transaction;
    return trouble !== null && (!trouble.isForOne || transaction === first);
  }
  const isHit = ({ method, params }: Call) =>
    SUBMISSIONS.includes(method) ? hits(params[0]) : trouble?.isBlind && LOOKS.includes(method);
  const passesOn = ({ method }: Call) => trouble?.isTaken && SUBMISSIONS.includes(method);
  const refuse = ({ id }: Call) => ({ jsonrpc: '2.0', id, error: trouble?.error });

  await page.route(
    ({ port }) => port === String(localWorld.evmPort),
    async (route) => {
      const call = route.request().postDataJSON() as Call | null;
      if (!call || !isHit(call)) return route.continue();
      const { error } = trouble!;
      const answer = refuse(call);
      if (passesOn(call)) await route.fetch();
      return error ? route.fulfill({ headers, json: answer }) : route.abort();
    },
  );
  await page.route(
    ({ port }) => port === String(localWorld.bitcoinPort),
    async (route) => {
      const request = route.request();
      if (request.method() !== 'POST' || !hits(request.postData())) return route.continue();
      const { error, isTaken } = trouble!;
      if (isTaken) await route.fetch();
      return error ? route.fulfill({ headers, status: error.code, body: error.message }) : route.abort();
    },
  );
  await page.routeWebSocket(
    ({ port }) => port === String(substrateChains.halvernDevelopment.port),
    (socket) => {
      const node = socket.connectToServer();
      const unheard = new Set<number>();
      socket.onMessage((message) => {
        const call = JSON.parse(String(message)) as Call;
        if (!isHit(call)) {
          node.send(message);
          return;
        }
        if (passesOn(call)) {
          unheard.add(call.id);
          node.send(message);
        }
        if (trouble?.error) socket.send(JSON.stringify(refuse(call)));
      });
      node.onMessage((message) => {
        if (!unheard.delete((JSON.parse(String(message)) as Call).id)) socket.send(message);
      });
    },
  );
  return {
    setTrouble(next: Trouble | null): void {
      trouble = next;
      first = undefined;
    },
  };
}
