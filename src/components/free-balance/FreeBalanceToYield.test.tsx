import { render, screen } from '@testing-library/react-native';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { FreeBalanceToYield } from './FreeBalanceToYield';

jest.mock('@/core/balances/useGetBalance', () => ({ useGetBalance: jest.fn() }));

const balances: Record<string, Partial<ReturnType<typeof useGetBalance>>> = {
  loading: { isLoading: true },
  off: { error: 'Please enable DOT on Polkadot' },
  none: { tokenBalance: { value: '12', symbol: 'CARD', decimals: 0 } },
};

beforeEach(() => {
  jest.mocked(useGetBalance).mockImplementation((chain = '', _address, token = '') => {
    const amount = { value: '125000000000', symbol: 'DOT', decimals: 10 };
    const chainInfo = { name: chain.toUpperCase() };
    const balance = { isLoading: false, error: null, chainInfo, nativeTokenSlug: 'native', nativeTokenBalance: amount };
    return { ...balance, tokenBalance: { ...amount, value: '0' }, ...balances[token] } as never;
  });
});

const native = { token: 'native', chain: 'a' };
const other = { token: 'other', chain: 'b' };
const enabled = 'Please enable DOT on Polkadot';

test.each([
  ['one token', [native], 'Available: 12.5 DOT', true],
  ['two chains', [other, native], 'Available: 0 DOT (B) and 12.5 DOT (A)', true],
  ['a token without decimals', [{ token: 'none', chain: 'a' }], 'Available: 12 CARD', true],
  ['one still loading', [native, { token: 'loading', chain: 'a' }], 'Available: ', false],
  ['one that is switched off', [native, { token: 'off', chain: 'a' }], enabled, false],
])('%s', async (_, tokens, text, isReady) => {
  const onBalanceReady = jest.fn();
  await render(<FreeBalanceToYield address="5Gr" tokens={tokens} label="Available:" onBalanceReady={onBalanceReady} />);
  expect(readText(screen.toJSON()).replaceAll('\u00A0', ' ')).toBe(text);
  expect(onBalanceReady).toHaveBeenLastCalledWith(isReady);
});

const readText = (node: unknown): string => {
  if (typeof node === 'string') return node;
  if (Array.isArray(node)) return node.map(readText).join('');
  return readText((node as { children?: unknown } | null)?.children ?? []);
};
