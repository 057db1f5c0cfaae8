import { GlobeIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { packagedLogos } from '@/assets/packagedLogos';
import { Avatar, BackgroundIcon, Image, Logo } from '@/components/design-system-ui';
import { Case } from '../Case';
import { alice, evmAccount } from '../SampleWallet';

const drawing =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 10 10'%3E%3Cpath d='M0 0h10v10z' fill='%234CEAAC'/%3E%3C/svg%3E#.svg";

export default function Logos() {
  return (
    <>
      <Case name="Image: default, square, circle, squircle; a drawing, a missing drawing, a missing picture">
        <View style={styles.row}>
          <Image src={packagedLogos.quillet} squircleSize={52} />
          <Image src={packagedLogos.quillet} squircleSize={52} shape="square" containerStyle={styles.box} />
          <Image src={packagedLogos.quillet} squircleSize={52} shape="circle" />
          <Image src={packagedLogos.quillet} squircleSize={52} shape="squircle" />
          <Image src={drawing} squircleSize={52} />
          <Image src="/missing.svg" squircleSize={52} />
          <Image src="/missing.png" squircleSize={52} />
        </View>
      </Case>
      <Case name="Image that loads for ever">
        <Image src={{ uri: 'http://192.0.2.1/slow.png' }} squircleSize={52} shape="squircle" />
      </Case>
      <Case name="Logo: token, chain, unknown token, nothing, broken address, with a chain's and an icon badge">
        <View style={styles.row}>
          <Logo token="own" size={40} shape="circle" />
          <Logo network="stellaswap" size={40} shape="squircle" />
          <Logo token="unknown" size={40} />
          <Logo size={40} />
          <Logo network="slow" size={40} />
          <Logo token="own" size={40} shape="circle" isShowSubLogo subNetwork="stellaswap" />
          <Logo
            token="own"
            size={40}
            shape="circle"
            isShowSubIcon
            subIcon={<BackgroundIcon phosphorIcon={GlobeIcon} shape="circle" size="xs" backgroundColor="#004BFF" />}
          />
        </View>
      </Case>
      <Case name="Avatar: Substrate, Ethereum, no address; 40, 24 and 80">
        <View style={styles.row}>
          <Avatar value={alice.address} />
          <Avatar value={evmAccount.address} />
          <Avatar value="nobody" />
          <Avatar value={alice.address} size={24} />
          <Avatar value={evmAccount.address} size={24} />
          <Avatar size={24} />
          <Avatar value={alice.address} size={80} />
        </View>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' },
  box: { width: 52, height: 52 },
});
