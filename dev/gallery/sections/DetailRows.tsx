/*
 * Shows the rows of a detail panel with ordinary values and with ones that strain the layout. The
 * rows are members of MetaInfo and sit inside it, and the wrapper carries settings for the whole
 * group, such as spacing, label colour and background. Everything is constant, so a difference
 * between two rows comes from their props or from the group around them.
 */
import { CaretDownIcon, CheckCircleIcon } from 'phosphor-react-native';
import { Typography } from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { Case } from '../Case';
import { alice, charlie, evmAccount } from '../SampleWallet';

/**
 * Chains for the transfer rows are given as a slug with a name, whereas the chain row further down
 * takes the slug alone.
 */
const polkadot = { slug: 'polkadot', name: 'Polkadot' };
const ethereum = { slug: 'ethereum', name: 'Ethereum' };
/**
 * Kept as a number to test children that are not text. Alone in braces it arrives as the number
 * 28; followed by a word it arrives as an array of two pieces, the number and the text after it.
 */
const days = 28;
/**
 * A long text without a single space, so it offers no word boundary at which a line could break.
 */
const data = '0x095ea7b3000000000000000000000000f39fd6e51aad88f6f4ce6ab8827279cfffb92266ffffffffffffffffffffffffff';

/**
 * The child 0 is there because it is falsy: a row that tested its children for truth would drop
 * it. The text drawn by a function stands in braces because JSX text would show the backslash and
 * the n instead of breaking the line. That function receives a style and has to put it on its own
 * text.
 */
export default function DetailRows() {
  // Amounts with decimals are whole numbers to be shifted: 1234567891234 is 123.4567891234 with 10
  // decimals and 12345678.91234 with 5. Amounts without that prop, such as 123.456, already
  // contain their point. The largest sample is the highest unsigned 256-bit number, 78 digits
  // long; it is computed with BigInt and passed as text because a JavaScript number would round
  // it.
  return (
    <>
      <Case name="Every kind, on a panel">
        <MetaInfo hasBackgroundWrapper>
          <MetaInfo.DisplayType label="Transaction type" typeName="Transfer" />
          <MetaInfo.Account label="Account" address={alice.address} />
          <MetaInfo.Account label="Stranger" address={charlie.address} networkPrefix={0} />
          <MetaInfo.Account label="Nobody" address="" />
          <MetaInfo.AccountGroup label="Accounts" addresses={[alice.address, charlie.address]} content="2 accounts" />
          <MetaInfo.Chain label="Network" chain="polkadot" />
          <MetaInfo.Chain label="Unknown network" chain="no-such-chain" />
          <MetaInfo.Status
            label="Status"
            statusIcon={CheckCircleIcon}
            statusName="Completed"
            valueColorSchema="success"
          />
          <MetaInfo.Text label="Short" value="A value" valueFontWeight="semibold" />
          <MetaInfo.Text label="Wraps" value="A long value that needs more than the one line which it would get" />
          <MetaInfo.Text label="Is cut" value="A long value that needs more than the one line which it gets" ellipsis />
          <MetaInfo.Default label="Any value" labelAlign="top">
            {(style) => <Typography.Text style={style}>{'Drawn\nby a function'}</Typography.Text>}
          </MetaInfo.Default>
          <MetaInfo.Default label="At the left" valueAlign="left">
            Text
          </MetaInfo.Default>
          <MetaInfo.Data label="Data">{data}</MetaInfo.Data>
          <MetaInfo.Data label="A number as data">{days}</MetaInfo.Data>
          <MetaInfo.Default label="A number">{0}</MetaInfo.Default>
          <MetaInfo.Default label="Several pieces">{days} days</MetaInfo.Default>
          <MetaInfo.Text label="Loading" loading />
          <MetaInfo.Number label="Amount" value="1234567891234" decimals={10} suffix="DOT" />
          <MetaInfo.Total value="1234567891234" decimals={10} suffix="DOT" />
        </MetaInfo>
      </Case>
      <Case name="Numbers: each size, two colours, next to the label, with a part after it">
        <MetaInfo spaceSize="xs" labelColorScheme="gray" labelFontWeight="medium" valueColorScheme="light">
          {(['xs', 'sm', 'md', 'lg', 'xl'] as const).map((size) => (
            <MetaInfo.Number key={size} label={size} size={size} value="123.456" prefix="$" />
          ))}
          <MetaInfo.Number label="Two colours" value="123.456" suffix="DOT" valueColorSchema="even-odd" />
          <MetaInfo.Number
            label="Fee:"
            value="1.5"
            suffix="DOT"
            valueColorSchema="success"
            spaceBetween={false}
            suffixNode={<CaretDownIcon size={12} color="#fff" />}
          />
        </MetaInfo>
      </Case>
      <Case name="Too long for one line">
        <MetaInfo hasBackgroundWrapper>
          <MetaInfo.Number label="All that there can ever be" value={(2n ** 256n - 1n).toString()} suffix="USDT" />
          <MetaInfo.Number label="Estimated fee of the network" value="99999999" suffix="ALONGSYMBOL" />
          <MetaInfo.Text label="A label that would take the whole line for itself" value="Its value" />
          <MetaInfo.Status
            label="Status"
            statusIcon={CheckCircleIcon}
            statusName="A status with a name that needs more than its line"
          />
          <MetaInfo.Total value="1234567891234" decimals={5} suffix="A-SYMBOL-THAT-HIDES-ITS-AMOUNT" />
        </MetaInfo>
      </Case>
      <Case name="Transfers: across chains, without names, without a recipient">
        <MetaInfo hasBackgroundWrapper>
          <MetaInfo.Transfer
            senderAddress={alice.address}
            senderName="Alice"
            originChain={polkadot}
            recipientAddress={evmAccount.address}
            recipientName={evmAccount.name}
            destinationChain={ethereum}
          />
        </MetaInfo>
        <MetaInfo hasBackgroundWrapper>
          <MetaInfo.Transfer senderAddress={evmAccount.address} recipientAddress={alice.address} />
        </MetaInfo>
        <MetaInfo hasBackgroundWrapper>
          <MetaInfo.Transfer senderAddress={alice.address} originChain={polkadot} destinationChain={ethereum} />
        </MetaInfo>
      </Case>
    </>
  );
}
