export const HALVERN_ACCOUNT_NAME = 'Orvantic Account';

/** The wallet's own Substrate accounts keep one name, and can be neither exported nor removed. */
export const isHalvernAccount = (address: string): boolean => address.startsWith('5');

export const getAccountTitle = (address: string, name = ''): string =>
  isHalvernAccount(address) ? HALVERN_ACCOUNT_NAME : name;
