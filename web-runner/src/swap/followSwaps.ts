import { ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import { calculateSwapRate } from '@/base/swap/calculateSwapRate';
import { within } from '@/base/within';
import type { AssetRegistry } from '@/chain-registry/types';
import type { SwapTxData } from '@/core/messages/records/swap';
import { ageOf, pauseFor } from '../transactions/follow';
import { isOnItsWay, type OwnTransaction } from '../transactions/ownTransactions';
import type { Transactions } from '../transactions/transactions';
import type { SwapEnd, SwapItem, SwapProvider } from './provider';

const { SUCCESS, UNKNOWN } = ExtrinsicStatus;

const LOOK_LIMIT = 20_000;
/** A deposit counts for a day, and paying back takes its time. */
const GIVEN_UP_AFTER = 7 * 24 * 60 * 60_000;
/** The service of an older one may have ended, and would be asked all the time. */
const SERVICE_LIMIT = 30 * 24 * 60 * 60_000;

interface Areas {
  transactions: Pick<Transactions, 'own' | 'conclude'>;
  providers: readonly Pick<SwapProvider, 'id' | 'findEnd'>[];
  assets: () => AssetRegistry;
  /** Has the wallet list a token that the account may not have held before. */
  showToken: (slug: string) => void;
}

/** The entry's data with what has really arrived. */
function withReceived(data: SwapTxData, received: bigint, assets: AssetRegistry): SwapTxData {
  const { fromAmount, pair } = data.quote;
  const rate = calculateSwapRate(fromAmount, received.toString(), assets[pair.from], assets[pair.to]);
  return { ...data, slippage: 0, quote: { ...data.quote, rate } };
}

/** Follows each swap until the coins are there or back, also those of earlier runs. */
export function followSwaps({ transactions, providers, assets, showToken }: Areas): void {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();

  async function conclude(item: SwapItem, id: string, { status, received }: SwapEnd): Promise<void> {
    const data = item.additionalInfo;
    await transactions.conclude(id, status, data && received ? withReceived(data, received, assets()) : data);
    if (data && status === SUCCESS) showToken(data.quote.pair.to);
  }

  async function look({ item }: OwnTransaction): Promise<void> {
    if (item.type !== ExtrinsicType.SWAP) return;
    const provider = providers.find(({ id }) => id === item.additionalInfo?.provider.id);
    const end = await provider?.findEnd(item);
    const isGivenUp = !provider || ageOf({ item }) > GIVEN_UP_AFTER;
    if (end ?? isGivenUp) await conclude(item, item.transactionId, end ?? { status: UNKNOWN });
  }

  function plan(pause = pauseFor): void {
    for (const each of transactions.own.get()) {
      const id = each.item.transactionId;
      if (!isOnItsWay(each) || timers.has(id)) continue;
      const goOn = () => {
        timers.delete(id);
        plan();
      };
      // Silence is no end: the phone may only be offline. The timer of an old one stays, and the next run of the page asks.
      const tryAgain = () => {
        if (ageOf(each) < SERVICE_LIMIT) goOn();
      };
      const current = () => transactions.own.get().find(({ item }) => item.transactionId === id) ?? each;
      const run = () => void within(LOOK_LIMIT, look(current())).then(goOn, tryAgain);
      timers.set(id, setTimeout(run, pause(ageOf(each))));
    }
  }

  transactions.own.watch(() => plan());
  plan(() => 0); // the user has come back to see what has become of them
}
