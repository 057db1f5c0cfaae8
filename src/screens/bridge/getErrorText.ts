const MISSING_ALLOWANCE = 'ERC20: insufficient allowance';
export const TOO_FEW_TOKENS = 'Insufficient token balance for this transaction';

/** The bridge may not take that much of the token. */
export const isAllowanceMissing = (message: string): boolean =>
  message.includes('execution reverted') && message.includes(MISSING_ALLOWANCE);

/** Explains to the user what a node or the engine says. `hasFailed`: the request itself has failed. */
export function getErrorText(message: string, hasFailed = false): string {
  const says = (...parts: string[]) => parts.some((part) => message.includes(part));
  if (says('execution reverted')) {
    if (says(MISSING_ALLOWANCE)) return 'Please approve the bridge contract to spend your tokens first';
    if (says('ERC20: transfer amount exceeds balance')) return TOO_FEW_TOKENS;
    if (hasFailed && says('ERC20: transfer from the zero address')) return 'Invalid sender address';
    return 'Bridge transaction failed. Please check your balance and network connection';
  }
  if (says('insufficient funds', 'Insufficient funds'))
    return 'Insufficient ETH for gas fees. Please ensure you have enough ETH to cover transaction costs';
  if (says('NOT_ENOUGH_BALANCE', 'Not enough balance'))
    return 'Insufficient ETH for gas fees. Please add more ETH to your wallet';
  return message;
}
