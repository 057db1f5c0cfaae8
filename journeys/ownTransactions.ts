import type { Page } from '@playwright/test';
import type { SigningRequest } from '../src/core/messages/records/confirmations.ts';
import type { InternalTransaction } from '../src/core/messages/records/transactions.ts';
import { pushPrepared } from './preparedAnswers.ts';

// The engine sends the request and the record of a transaction of the wallet's own by two ways, in any order.

const address = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

export const pushOwnTransaction = (page: Page, id: string) =>
  pushPrepared(page, 'pri(signing.requests)', [
    { id, url: '', isInternal: true, account: { address }, request: { payload: { method: '0x' } } },
  ] as unknown as SigningRequest[]);

export const pushTransactionRecord = (page: Page, id: string, record: object) =>
  pushPrepared(page, 'pri(transactions.subscribe)', {
    [id]: { chain: 'polkadot', address, ...record } as unknown as InternalTransaction,
  });
