/*
 * Draws the rows against a small fixed store and checks the texts and colours that reach the
 * screen. The cases cover which name and address form an account gets, how mixed children become
 * text, which colour scheme wins, and what a transfer shows when parts are missing. They share one
 * store, which is possible because no action changes it.
 */
import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { toShort } from '@/base/toShort';
import { THEME_PRESET } from '@/theme/themePreset';
import { MetaInfo } from './MetaInfo';

/**
 * The expected colours come from the dark preset, so a changed shade there doesn't break the
 * tests.
 */
const { colorError, colorSuccess, colorTextLight1, colorTextLight2, colorTextLight4 } = THEME_PRESET.dark.qlThemes;
const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bound = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/**
 * The reducer ignores actions and returns the same content each time. The second account's
 * `originGenesisHash` equals the hash of `kusama`, which ties it to that chain and its prefix 2.
 */
const wallet = configureStore({
  reducer: () => ({
    logoMaps: { chainLogoMap: {}, assetLogoMap: {} },
    accountState: {
      accounts: [
        { address: alice, name: 'Alice' },
        { address: bound, originGenesisHash: '0xb0a8' },
      ],
    },
    chainStore: {
      chainInfoMap: { kusama: { name: 'Kusama', substrateInfo: { genesisHash: '0xb0a8', addressPrefix: 2 } } },
    },
  }),
});
const draw = (rows: ReactNode) => render(<Provider store={wallet}>{rows}</Provider>);

// The first address is written with prefix 0 but stored in another form, so the lookup has to
// match across prefixes, and the empty name must not hide `Alice`. In the second case the caller
// asks for prefix 0, yet the origin chain's 2 wins. The EVM address ignores the prefix, and a name
// from the caller beats the stored one.
test.each([
  ['the wallet knows', { address: reformatAddress(alice, 0), name: '' }, 'Alice'],
  ['of one chain only', { address: bound, networkPrefix: 0 }, toShort(reformatAddress(bound, 2))],
  ['of an EVM chain', { address: evm, networkPrefix: 0 }, toShort(evm)],
  ['that the caller names', { address: alice, name: 'Savings' }, 'Savings'],
])('an account %s', async (_, props, text) => {
  await draw(<MetaInfo.Account {...props} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

// React Native accepts strings only inside a text element. JSX splits `{days} days` into a number
// and a string, which have to be joined into one text, `28 days`. The 0 must appear although it is
// falsy, and the empty string must not make drawing fail.
test('a value of texts and numbers is drawn as text, also beside elements', async () => {
  const days = 28;
  await draw(
    <>
      <MetaInfo.Default label="Period">{days} days</MetaInfo.Default>
      <MetaInfo.Default label={days}>{0}</MetaInfo.Default>
      <MetaInfo.Data label="Data">
        {days} of
        <MetaInfo.Text value="many" />
      </MetaInfo.Data>
      <MetaInfo.Default>{() => `${days} hours`}</MetaInfo.Default>
      <MetaInfo.Default>{''}</MetaInfo.Default>
    </>,
  );
  for (const text of ['28 days', '28', '0', '28 of', 'many', '28 hours']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

// The first row has no block around it and shows the defaults.
test("a row's own colour wins over the block's, and the block's over the usual one", async () => {
  await draw(
    <>
      <MetaInfo.Text label="alone" value="gray" />
      <MetaInfo valueColorScheme="danger" labelColorScheme="gray">
        <MetaInfo.Text label="in a block" value="red" />
        <MetaInfo.Text value="green" valueColorSchema="success" />
        <MetaInfo.DisplayType typeName="Transfer" />
        <MetaInfo.Number value="1250" decimals={2} suffix="DOT" valueColorSchema="even-odd" />
      </MetaInfo>
    </>,
  );
  // 1250 with two decimals is 12.5, drawn as the separate texts `12` and `.5`, each with its own
  // colour. `Transfer` stays in the success colour although its block says `danger`.
  for (const [text, color] of [
    ['alone', colorTextLight1],
    ['gray', colorTextLight4],
    ['in a block', colorTextLight4],
    ['red', colorError],
    ['green', colorSuccess],
    ['Transfer', colorSuccess],
    ['12', colorTextLight2],
    ['.5', colorTextLight4],
  ] as const) {
    expect(screen.getByText(text)).toHaveStyle({ color });
  }
});

// The chain names passed in are empty, so `Kusama` has to come from the store. `toString` exists
// on every plain object, which shows that the lookup skips inherited members.
test('a transfer without a recipient: the sender and the chains; an unknown chain shows its slug', async () => {
  await draw(
    <MetaInfo.Transfer
      senderAddress={alice}
      originChain={{ slug: 'kusama', name: '' }}
      destinationChain={{ slug: 'toString', name: '' }}
      recipientAddress=""
    />,
  );
  for (const text of ['Sender', 'Alice', 'Origin chain', 'Kusama', 'Destination chain', 'toString']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // `queryByText` returns null for a missing text, where `getByText` would throw.
  expect(screen.queryByText('Recipient')).toBeNull();
});
