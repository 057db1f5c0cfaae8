import { BRIDGE_ADDRESS, BRIDGE_ERC20_TOKENS, BTC_RECEIVE_ADDRESS } from '@/base/settings';
import { getPartyName } from './getPartyName';

const [token = ''] = BRIDGE_ERC20_TOKENS;
const shortToken = `${token.slice(0, 6)}…${token.slice(-6)}`;
const otherBitcoin = BTC_RECEIVE_ADDRESS.toLowerCase();

test.each([
  ['the bridge', BRIDGE_ADDRESS.toLowerCase(), false, 'Orvantic Account'],
  ['the bridge, asked for by a site', BRIDGE_ADDRESS, true, 'Orvantic Account'],
  ['the Bitcoin deposit address', BTC_RECEIVE_ADDRESS, true, 'Orvantic Account'],
  ['another Bitcoin address', otherBitcoin, false, `${otherBitcoin.slice(0, 6)}…${otherBitcoin.slice(-6)}`],
  ['a token of the bridge', token.toLowerCase(), false, 'Orvantic Account'],
  ['a token of the bridge, asked for by a site', token, true, shortToken],
])('%s', (_, address, isDappRequest, name) => {
  expect(getPartyName(address, '', isDappRequest)).toBe(name);
});
