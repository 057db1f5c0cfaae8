import { isSs58Address } from './codec';

const BITCOIN_SHAPE = /^(bc1|tb1|bcrt1|1|3|m|n|2)[a-zA-HJ-NP-Z0-9]{24,62}$/;

/**
 * Checks only the shape; the engine verifies the checksum. Polkadot addresses ("1…") have the shape too, but only they
 * decode as SS58.
 */
export const isBitcoinAddress = (text: string | null | undefined): boolean =>
  text ? BITCOIN_SHAPE.test(text) && !isSs58Address(text) : false;
