/*
 * Tests the name lookups in both directions against a contract node that answers from a table of
 * encoded questions, one table for each contract address. The handlers reach that node through a
 * stubbed connection of the substrate kind. The node also notes what it was asked, which tells a
 * name refused beforehand from one that the chain has no owner for.
 */
import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import type { Connections } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import { createContractNode, encode, question } from '../testing/contractNode';
import { createNameHandlers } from './nameHandlers';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const ADA_ON_POLKADOT = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const BOB = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const NOBODY = '5C4hrfjw9DjXZTzV3MwzrrAr9P1MJhSrvWGWqi1eSuyUpnhM';
const EVM = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

// The name service's own numbers for its methods.
const ownerOf = (name: string) => question('0xd259f7ba', encode('Text', name));
const namesOf = (address: string) => question('0xdf3a358e', encode('AccountId', address), encode('Option<Text>', null));
const owner = (address: string) => encode('Result<AccountId, u8>', { Ok: address });
const names = (...list: string[]) =>
  encode(
    'Vec<(AccountId, Text)>',
    list.map((name) => [BOB, name]),
  );

/**
 * The two contracts know different names, so a question sent to the wrong one finds no answer. The
 * "short" reply keeps 32 bytes, too few for the variant byte and the 32 bytes of an account.
 */
const node = createContractNode({
  '5FfRtDtpS3Vcr7BTChjPiQNrcAKu3VLv4E1NGF6ng6j3ZopJ': {
    [ownerOf('ada.azero')]: owner(ADA),
    [ownerOf('nobody.azero')]: owner(NOBODY),
    [ownerOf('lost.azero')]: encode('Result<AccountId, u8>', { Err: 4 }),
    [ownerOf('short.azero')]: owner(ADA).subarray(0, 32),
    [namesOf(ADA)]: names('ada.azero', 'countess.a0'),
    [namesOf(BOB)]: names(),
  },
  '5HXjj3xhtRMqRYCRaXTDcVPz3Mez2XBruyujw6UEkvn8PCiA': {
    [ownerOf('ada.tzero')]: owner(BOB),
    [namesOf(BOB)]: names('ada.tzero'),
  },
});
const rpc = node as Partial<ProviderInterface> as ProviderInterface;
const link = { kind: 'substrate', rpc } as Partial<ChainLink> as ChainLink;
const use = jest.fn(async () => link);
const handlers = createNameHandlers(() => ({ use }) as Partial<Connections> as Connections);

// The node is shared by all tests, so its list is emptied to let each row count its own questions.
beforeEach(() => (node.asked.length = 0));

// The last column is the number of questions: the two malformed names must be turned down without
// any, while an unknown, ownerless or cut-off answer costs one and still gives an empty text.
test.each([
  ['aleph', 'ada.azero', ADA, 1],
  ['aleph', ' Ada.AZERO ', ADA, 1],
  ['alephTest', 'ada.tzero', BOB, 1],
  ['aleph', 'ada.tzero', '', 1],
  ['aleph', 'nobody.azero', '', 1],
  ['aleph', 'lost.azero', '', 1],
  ['aleph', 'short.azero', '', 1],
  ['aleph', '.azero', '', 0],
  ['aleph', 'ada.azero.', '', 0],
])('on %s "%s" stands for "%s"', async (chain, domain, address, questions) => {
  expect(await handlers['pri(accounts.resolveDomainToAddress)']({ chain, domain })).toBe(address);
  expect(node.asked).toHaveLength(questions);
});

// The first row asks with another spelling of an address and expects the first of the two names
// listed for ADA.
test.each([
  ['aleph', ADA_ON_POLKADOT, 'ada.azero'],
  ['aleph', BOB, ''],
  ['alephTest', BOB, 'ada.tzero'],
  ['alephTest', ADA, ''],
  ['aleph', EVM, ''],
])('on %s %s goes by the name "%s"', async (chain, address, name) => {
  expect(await handlers['pri(accounts.resolveAddressToDomain)']({ chain, address })).toBe(name);
});

test('a node that never answers ends in an error', async () => {
  jest.useFakeTimers();
  // Only this one call gets a connection that never opens, so the handler's own limit has to end
  // the wait.
  use.mockReturnValueOnce(new Promise(() => undefined));
  const answer = handlers['pri(accounts.resolveDomainToAddress)']({ chain: 'aleph', domain: 'ada.azero' }).catch(
    String,
  );
  // 20 seconds is just past the limit of 19. The catch is attached before the clock moves, so the
  // rejection is never left unhandled.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await answer).toContain('took too long');
  jest.useRealTimers();
});
