import { View } from 'react-native';
import { QRCode } from '@/components/design-system-ui';
import { Case } from '../Case';
import { alice, evmAccount } from '../SampleWallet';

const small = { QRSize: 4, outerEyesRadius: 11, innerEyesRadius: 5, pieceBorderRadius: 2 };

export default function QrCodes() {
  return (
    <>
      <Case name="An address">
        <View nativeID="qr-address">
          <QRCode value={alice.address} />
        </View>
      </Case>
      <Case name="Small: an address; a long text">
        <View nativeID="qr-small">
          <QRCode {...small} value={evmAccount.address} />
        </View>
        <View nativeID="qr-long">
          <QRCode
            {...small}
            value={`substrate:${alice.address}:0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3:Ålice`}
          />
        </View>
      </Case>
      <Case name="Loading; expired; no text">
        <QRCode {...small} value={alice.address} status="loading" />
        <QRCode {...small} value={alice.address} status="expired" />
        <QRCode {...small} value="" />
      </Case>
    </>
  );
}
