import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { isAppLink, type Link, readParameters } from './readLink';

const EARNING_LIST = 'quillet://home/main/earning/earning-list';

/** What an incoming link depends on. */
export interface LinkWallet {
  isAppLocked: boolean;
  /** There are accounts and a master password, and no request waits for the user. */
  isGateOpen: boolean;
  /** The account list is empty; without the entry for all accounts it would be `hasNoAccount`. */
  isListEmpty: boolean;
  hasNoAccount: boolean;
  isAllAccount: boolean;
  addresses: string[];
  /** Pools in which the current account has a stake. */
  positionSlugs: string[];
  /** Whether the chain is known, but switched off. */
  isChainInactive: (slug: string) => boolean;
}

export type LinkPlan =
  | { type: 'drop' }
  | { type: 'goHome' }
  | {
      type: 'open';
      url: string;
      /** The account to show; the link does not wait for it. */
      address?: string;
      /** The link opens only once the view of all accounts is on. */
      needsAllAccounts?: boolean;
      /** The link opens only once the chain is on and the token is shown. */
      inactiveChain?: { slug: string; tokenSlug: string };
      /** It leads to the earning form, which has an account now: no link waits for one any more. */
      isArrival?: boolean;
    };

export const isHeld = ({ isAppLocked, isGateOpen }: LinkWallet): boolean => isAppLocked || !isGateOpen;

/** What follows from an incoming link. While links are held, even one that opens changes nothing else. */
export function planLink(link: Link, wallet: LinkWallet): LinkPlan {
  const plan = planTarget(link, wallet);
  if (plan.type !== 'open' || isHeld(wallet) || !link.query.startsWith('?wc')) return plan;
  const address = readParameters(link).get('address') ?? '';
  return { ...plan, address: wallet.addresses.includes(address) ? address : ALL_ACCOUNT_KEY };
}

function planTarget(link: Link, wallet: LinkWallet): LinkPlan {
  const { url, path, query } = link;
  const host = isAppLink(link) ? link.host : '';

  if (path.startsWith('/main/staking/staking-balances')) return { type: 'open', url: EARNING_LIST };
  if (path.startsWith('/main/earning/earning-position-detail')) {
    const hasPosition = wallet.positionSlugs.some((slug) => query.includes(slug));
    if (!hasPosition)
      return { type: 'open', url: EARNING_LIST, needsAllAccounts: !wallet.isAllAccount && !isHeld(wallet) };
  }
  if (host === 'earning-preview-pools') return { type: 'open', url };
  if (path.startsWith('/transaction-action/earning')) {
    if (wallet.isListEmpty) return { type: 'goHome' };
    return isHeld(wallet) ? { type: 'drop' } : { type: 'open', url, isArrival: true };
  }
  if (isHeld(wallet) && !isFreePreview(link, wallet)) return { type: 'drop' };
  return { type: 'open', url, inactiveChain: findInactiveChain(link, wallet) };
}

/** Somebody without an account may look at what earning would bring. */
export const isFreePreview = (link: Link, { hasNoAccount }: LinkWallet): boolean =>
  isAppLink(link) && link.host === 'earning-preview' && hasNoAccount;

/** The chain of the parameter "chain", or that of a group's slug such as "DOT-Polkadot". */
function findInactiveChain(link: Link, { isChainInactive }: LinkWallet) {
  const parameters = readParameters(link);
  const tokenSlug = parameters.get('slug') ?? '';
  const slug = parameters.get('chain') || (tokenSlug.split('-')[1] ?? '').toLowerCase();
  return slug && isChainInactive(slug) ? { slug, tokenSlug } : undefined;
}
