/*
 * Shows amount inputs and balance lines with different decimals, limits and errors. Most inputs go
 * through a wrapper that prints what the input last reported, which makes the callback visible on
 * the screen. Two further wrappers keep the state for samples that change while they are mounted:
 * the token's decimals and the hold on the maximum.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { Amount as LargeAmount } from '@/components/fields/Amount';
import { InputAmount, type InputAmountProps } from '@/components/fields/InputAmount';
import { FreeBalanceDisplay } from '@/components/free-balance/FreeBalanceDisplay';
import { Case } from '../Case';

/**
 * The type leaves out onChangeValue because the wrapper sets its own after the spread. The quotes
 * around the reported value make an empty text visible as "", which differs from the initial word
 * nothing, shown before any report.
 */
function Amount(props: Omit<InputAmountProps, 'onChangeValue'>) {
  const [report, setReport] = useState('nothing');
  return (
    <>
      <InputAmount {...props} onChangeValue={(value, isValid) => setReport(`"${value}" ${isValid}`)} />
      <Text style={{ color: '#8a8a8a' }}>Reports {report}</Text>
    </>
  );
}

/**
 * Switches between 4 and 2 decimals while the same input stays mounted, so its inner state has to
 * cope with the change. The maximum keeps its digits: 12345 is 1.2345 when shifted by 4 places and
 * 123.45 by 2.
 */
function ChangingToken() {
  const [decimals, setDecimals] = useState(4);
  return (
    <>
      <Amount decimals={decimals} maxValue="12345" placeholder="Changing token" />
      <Button size="xs" type="secondary" onPress={() => setDecimals(decimals === 4 ? 2 : 4)}>
        {`${decimals} decimals`}
      </Button>
    </>
  );
}

function HeldMaximum() {
  const [isHeld, setIsHeld] = useState(true);
  // The setter is passed directly, so whatever flag the input hands to onSetMax comes back to it
  // as forceUpdateMaxValue.
  return <Amount decimals={2} maxValue="123456" forceUpdateMaxValue={isHeld} onSetMax={setIsHeld} />;
}

/**
 * Balances are whole numbers of the smallest unit, kept as text because this one is beyond what a
 * JavaScript number holds exactly. Divided by 10 to the power of 18 it is 1.5.
 */
const ether = { value: '1500000000000000000', symbol: 'ETH', decimals: 18 };
const pieces = { value: '25', symbol: 'CARD', decimals: 0 };

/**
 * The large inputs switch autoFocus off, since two of them are on the page at once. The long
 * sample has 18 digits after the point, exactly as many as its decimals.
 */
export default function Amounts() {
  return (
    <>
      <Case name="2 decimals">
        <Amount decimals={2} maxValue="250" placeholder="Two decimals" />
      </Case>
      <Case name="18 decimals, without the button">
        <Amount decimals={18} showMaxButton={false} placeholder="Eighteen decimals" />
      </Case>
      <Case name="Without decimals: none, and -1 from a chain without a token">
        <Amount decimals={0} value="12" />
        <Amount decimals={-1} value="12" />
      </Case>
      <Case name="The token changes">
        <ChangingToken />
      </Case>
      <Case name="Held at the maximum until another amount is typed">
        <HeldMaximum />
      </Case>
      <Case name="Disabled; wrong">
        <Amount decimals={2} value="150" disable />
        <Amount decimals={2} value="150" textAlign="right" errorMessages={['More than you have']} />
      </Case>
      <Case name="In the middle of a screen: empty, and too long for the large digits">
        <LargeAmount decimals={18} autoFocus={false} placeholder="0" onChangeValue={() => undefined} />
        <LargeAmount decimals={18} autoFocus={false} value="1234.123456789012345678" onChangeValue={() => undefined} />
      </Case>
      <Case name="What can be transferred: loading, a coin, another token of a named network, an error">
        <FreeBalanceDisplay isLoading />
        <FreeBalanceDisplay label="Balance:" nativeTokenBalance={ether} />
        <FreeBalanceDisplay
          tokenSlug="card"
          nativeTokenBalance={ether}
          tokenBalance={pieces}
          showNetwork
          chainName="Ethereum"
        />
        <FreeBalanceDisplay error="Unable to get balance. Please re-enable the network" />
      </Case>
    </>
  );
}
