import type { EvmSendTransactionRequest } from '@/core/messages/records/confirmations';

/** A contract call often moves no coins; a plain transfer of nothing is worth showing. */
export const hasAmount = ({ isToContract, value = '0' }: EvmSendTransactionRequest): boolean =>
  !isToContract || !/^0*$/.test(value);
