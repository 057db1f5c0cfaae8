/*
 * Shows the choosers that cover the screen and the small sheets, filled with registry data and
 * long generated lists. Each chooser gets its items and a map of selected keys, reports a choice
 * through a callback, and the state set there flows back into both the map and the text drawn in
 * its place. Single choices take effect at once, while the sample for several chains collects
 * ticks first and shows them only after the apply button. Where a handler here has to close its
 * chooser, it does so through a ref.
 */
import { ChartLineUpIcon, CheckCircleIcon, ListChecksIcon, TrashIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import { encodeAddress, encodeEthereumAddress } from '@/base/addresses/codec';
import { ChainAssetMap, ChainInfoMap } from '@/chain-registry';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import { ChainSelector } from '@/components/choosers/ChainSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Button, Field, SelectItem, Typography } from '@/components/design-system-ui';
import { NetworkSelectItemContent } from '@/components/select-items/NetworkSelectItemContent';
import { TokenTypeSelector } from '@/components/select-items/TokenTypeSelector';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { Case } from '../Case';
import { alice, evmAccount } from '../SampleWallet';

const chains = Object.values(ChainInfoMap);
const registryTokens = Object.values(ChainAssetMap);
/** As many as a wallet with every chain switched on may hold. */
const tokens = Array.from({ length: 1000 }, (_, index) => {
  // Walks through the registry again and again until 1000 entries exist. With 300 tokens, for
  // example, index 300 would read the first token again. An empty registry would give undefined
  // here, which is why the next line reads the name with optional chaining.
  const token = registryTokens[index % registryTokens.length];
  // The blank fields come before the spread, so real values replace them and the type has them in
  // every case. The number tells copies apart by name. The following step also adds the index to
  // the slug of each repeat, because selection goes by slug and one pick would otherwise mark all
  // copies.
  return { slug: '', symbol: '', originChain: '', ...token, name: `${token?.name} ${index + 1}` };
}).map((token, index) => (index < registryTokens.length ? token : { ...token, slug: `${token.slug}-${index}` }));

/** As many as the wallet of a whole company may hold: half of them on EVM chains, half on Substrate chains. */
const accounts = [alice, evmAccount].concat(
  Array.from({ length: 200 }, (_, index) => {
    // A key is one byte repeated 32 times, and the same number is in the name: Account 7 has a key
    // of sevens. The highest is 200, so all keys differ. Beyond 255 a byte wraps around: number
    // 257 would get the same key as number 1.
    const key = new Uint8Array(32).fill(index + 1);
    // Even indexes become EVM accounts, so the generated list alternates, starting with Account 1
    // on the EVM side.
    const isEvm = index % 2 === 0;
    return {
      address: isEvm ? encodeEthereumAddress(key) : encodeAddress(key),
      name: `Account ${index + 1}`,
      type: isEvm ? ('ethereum' as const) : ('sr25519' as const),
    };
  }),
);

/**
 * The key is what the sheet below stores and marks as selected. The entries differ on purpose of
 * display: one has a tooltip, one has neither extra, and one is disabled.
 */
const sortings = [
  { key: 'apy', label: 'Highest return', icon: ChartLineUpIcon, backgroundColor: '#004BFF', tooltip: 'In a year.' },
  { key: 'members', label: 'Fewest members', icon: ListChecksIcon, backgroundColor: '#E68F25' },
  { key: 'none', label: 'Remove', icon: TrashIcon, backgroundColor: '#BF1616', disabled: true },
];
const tokenTypes = ['ERC20', 'ERC721', 'PSP22', 'PSP34', 'GRC20', 'GRC721', 'VFT', 'VNFT', 'RUNE', 'BRC20'].map(
  (value) => ({ value, label: value }),
);

/**
 * Only a missing text becomes Nothing; an empty one would be shown as it is.
 */
function Chosen({ label, text }: { label: string; text?: string }) {
  return (
    <Field label={label}>
      <Typography.Text style={{ color: '#fff', padding: 12 }}>{text ?? 'Nothing'}</Typography.Text>
    </Field>
  );
}

/**
 * The three choosers are independent, each with a state of its own. The map of selected values is
 * built anew on every render with a single entry, so a new choice replaces the old one without any
 * clearing.
 */
function FullSize() {
  const [chain, setChain] = useState<string>();
  const [token, setToken] = useState<string>();
  const [account, setAccount] = useState<string>();
  // The chain and account selectors take their handle as an ordinary prop under a name of their
  // own, not as ref. Nothing in this component calls the handles.
  const chainSelectorRef = useRef<ChooserHandle>(null);
  const accountSelectorRef = useRef<ChooserHandle>(null);
  return (
    <Case name="Full size: chains, 1,000 tokens, 200 accounts">
      <ChainSelector
        items={chains}
        selectedValueMap={{ [chain ?? '']: true }}
        onSelectItem={({ slug }) => setChain(slug)}
        renderSelected={() => <Chosen label="Chain" text={chain} />}
        acceptDefaultValue
        chainSelectorRef={chainSelectorRef}
      />
      <FullSizeSelectModal
        items={tokens}
        selectModalType="single"
        selectModalItemType="token"
        title="Select token"
        selectedValueMap={{ [token ?? '']: true }}
        onSelectItem={({ slug }) => setToken(slug)}
        renderSelected={() => <Chosen label="Token" text={token} />}
      />
      <AccountSelector
        items={accounts}
        selectedValueMap={{ [account ?? '']: true }}
        onSelectItem={({ address }) => setAccount(address)}
        renderSelected={() => <Chosen label="Account" text={account} />}
        accountSelectorRef={accountSelectorRef}
      />
    </Case>
  );
}

/**
 * Keeps two states apart: picked holds the ticks inside the chooser, applied the text outside.
 * Ticking changes only the first. The custom button empties the ticks and leaves the applied text
 * as it was.
 */
function SeveralChains() {
  // An unticked chain stays in the record as false, so code must test the value and not whether
  // the key exists. Rows update it from the previous record, which keeps quick taps from
  // overwriting each other.
  const [picked, setPicked] = useState<Record<string, boolean>>({});
  const [applied, setApplied] = useState('None');
  const handle = useRef<ChooserHandle>(null);
  // Filtering the chain list, not the record, yields names in registry order whatever the order of
  // ticking. The same list supplies the count on the apply button and disables it at zero.
  const names = chains.filter(({ slug }) => picked[slug]).map(({ name }) => name);
  // Search ignores case and matches any part of a name. With no filter ticked the list stays
  // whole; with both ticked it does too, since every chain counts as either test or main.
  return (
    <Case name="Full size, several: own rows, filter, sections, apply button">
      <FullSizeSelectModal
        ref={handle}
        items={chains}
        selectModalType="multi"
        title="Select networks"
        selectedValueMap={picked}
        renderSelected={() => <Chosen label="Chains" text={applied} />}
        renderCustomItem={({ item: { slug, name } }) => (
          <SelectItem
            label={name}
            showUnselect
            isSelected={picked[slug]}
            wrapperStyle={{ marginHorizontal: 16, marginBottom: 8 }}
            onPress={() => setPicked((before) => ({ ...before, [slug]: !before[slug] }))}
          />
        )}
        searchFunc={(items, text) => items.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase()))}
        isShowFilterBtn
        filterOptions={[
          { label: 'Test networks', value: 'test' },
          { label: 'Main networks', value: 'main' },
        ]}
        filterFunction={(items, filters) =>
          filters.length === 0 ? items : items.filter(({ isTestnet }) => filters.includes(isTestnet ? 'test' : 'main'))
        }
        grouping={{
          // Upper case puts names such as acala and Acala into the same section, A.
          groupBy: ({ name }) => name.charAt(0).toUpperCase(),
          sortSection: (a, b) => a.title.localeCompare(b.title),
          renderSectionHeader: ({ section }) => (
            <Typography.Text style={{ color: '#fff', margin: 16 }}>{section.title}</Typography.Text>
          ),
        }}
        applyBtn={{
          label: `Apply ${names.length} networks`,
          icon: CheckCircleIcon,
          applyBtnDisabled: names.length === 0,
          // Copies the ticked names into the text outside before closing. Ticking two chains and
          // pressing it shows both names separated by a comma; the ticks themselves remain for the
          // next opening.
          onPressApplyBtn: () => {
            setApplied(names.join(', '));
            handle.current?.closeModal();
          },
        }}
        customBtn={{ icon: TrashIcon, onPressCustomBtn: () => setPicked({}) }}
      />
    </Case>
  );
}

/**
 * Sorting starts with a key from the list, so one entry is marked from the beginning, while the
 * token type starts without a choice.
 */
function Small() {
  const [sorting, setSorting] = useState('apy');
  const [type, setType] = useState<string>();
  const sortingRef = useRef<SelectModalHandle>(null);
  const tokenTypeRef = useRef<SelectModalHandle>(null);
  return (
    <Case name="Small: sorting, token type">
      <BasicSelectModal
        ref={sortingRef}
        title="Sorting"
        items={sortings}
        selectModalItemType="select"
        selectedValueMap={{ [sorting]: true }}
        onSelectItem={({ key }) => {
          setSorting(key);
          // The handler closes the sheet itself after storing the key; the optional call covers a
          // ref that is not set.
          sortingRef.current?.onCloseModal();
        }}
        renderSelectModalBtn={(open) => (
          <Button type="secondary" size="xs" onPress={open}>
            Sort
          </Button>
        )}
      />
      <TokenTypeSelector
        items={tokenTypes}
        selectedValueMap={{ [type ?? '']: true }}
        onSelectItem={({ value }) => {
          setType(value);
          // Works like the sorting sheet, except that the ref reached the selector through its
          // tokenTypeRef prop.
          tokenTypeRef.current?.onCloseModal();
        }}
        renderSelected={() => <Chosen label="Token type" text={type} />}
        tokenTypeRef={tokenTypeRef}
      />
    </Case>
  );
}

export default function Choosers() {
  return (
    <>
      <FullSize />
      <SeveralChains />
      <Small />
      <Case name="A chain row outside a chooser">
        <NetworkSelectItemContent itemKey="polkadot" itemName="Polkadot" isSelected />
        <NetworkSelectItemContent itemKey="nowhere" itemName="A chain whose name is much too long for its one line" />
      </Case>
    </>
  );
}
