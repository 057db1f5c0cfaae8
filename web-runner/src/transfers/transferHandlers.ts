import type { AreaHandlers } from '../transport/call';
import { isVerifiedUser } from './isVerifiedUser';
import type { Transfers } from './transfers';

export function createTransferHandlers(transfers: Transfers) {
  return {
    'pri(accounts.transfer)': (request, { id }) => transfers.transfer(id, request),
    'pri(accounts.crossChainTransfer)': (request, { id }) => transfers.transferAcross(id, request),
    'pri(transfer.getMaxTransferable)': (request) => transfers.readMost(request),
    'pri(address.verified)': isVerifiedUser,
  } satisfies Partial<AreaHandlers>;
}
