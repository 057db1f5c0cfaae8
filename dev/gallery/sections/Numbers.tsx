import { Number } from '@/components/design-system-ui';
import { Case } from '../Case';

export default function Numbers() {
  return (
    <>
      <Case name="Plain; thousands; millions; tiny; zero">
        <Number value="12345000000000" decimal={10} suffix="DOT" />
        <Number value="-1234567891" decimal={3} />
        <Number value="123456789500" decimal={2} suffix="DOT" />
        <Number value="1234" decimal={9} suffix="DOT" />
        <Number value="0" decimal={10} suffix="DOT" />
        <Number value="1234" decimal={-1} suffix="of -1 decimals" />
      </Case>
      <Case name="A balance: 38, small fraction, prefix in its own size">
        <Number
          value="123456"
          decimal={2}
          size={38}
          prefix="$"
          subFloatNumber
          subFloatUnit
          subFloatUnitFontSize={24}
          decimalOpacity={0.45}
        />
      </Case>
      <Case name="Own colours; textStyle wins but for the suffix; unreadable value">
        <Number
          value="15"
          decimal={1}
          prefix="~"
          suffix="DOT"
          unitColor="#FFA500"
          intColor="#4CEAAC"
          decimalColor="#4CEAAC"
        />
        <Number value="15" decimal={1} prefix="~" suffix="DOT" unitColor="#FFA500" textStyle={{ color: '#bf1616' }} />
        <Number value="soon" decimal={1} />
      </Case>
    </>
  );
}
