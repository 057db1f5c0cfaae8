import { readSiteTransaction } from './readSiteTransaction';

const BO = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

test.each([
  ['a payment', { to: BO.toLowerCase(), value: '0x10' }, { to: BO, value: 16n }],
  ['a call', { to: BO, input: '0x095ea7b3', gas: '0x5208' }, { to: BO, value: 0n, data: '0x095ea7b3', gas: 21000n }],
  ['a new contract', { data: '0x6001', chainId: '0x1' }, { value: 0n, data: '0x6001' }],
])('%s is read', (_case, asked, expected) => {
  expect(readSiteTransaction({ from: BO, ...asked }, 1)).toEqual({ from: BO, ...expected });
});

test.each([
  ['for another network', { to: BO, chainId: '0x2' }],
  ['without a recipient', { value: '0x1' }],
  ['to a mistyped address', { to: BO.replace('C8', 'c8') }],
  ['to a Substrate address', { to: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY' }],
  ['of a negative amount', { to: BO, value: -1 }],
  ['of a fraction', { to: BO, value: '1.5' }],
  ['of an empty amount', { to: BO, value: '' }],
  ['of an endless amount', { to: BO, value: `0x1${'0'.repeat(64)}` }],
  ['with two kinds of data', { to: BO, data: '0x01', input: '0x02' }],
  ['with half a byte', { to: BO, data: '0x0' }],
])('a transaction %s is refused', (_case, asked) => {
  expect(() => readSiteTransaction({ from: BO, ...asked }, 1)).toThrow(/transaction|network/);
});
