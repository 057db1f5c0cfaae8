import { faBolt } from '@fortawesome/free-solid-svg-icons/faBolt';
import { CheckCircleIcon, GlobeIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator, BackgroundIcon, Badge, Icon, PageIcon, Squircle } from '@/components/design-system-ui';
import { Case } from '../Case';

export default function Icons() {
  return (
    <>
      <Case name="Icon: xxs to xl; regular, bold, fill; the second set">
        <View style={styles.row}>
          {(['xxs', 'xs', 'sm', 'md', 'lg', 'xl'] as const).map((size) => (
            <Icon key={size} phosphorIcon={GlobeIcon} size={size} />
          ))}
          {(['regular', 'bold', 'fill'] as const).map((weight) => (
            <Icon key={weight} phosphorIcon={GlobeIcon} size="md" weight={weight} iconColor="#4cd9ac" />
          ))}
          <Icon type="fontAwesome" fontawesomeIcon={faBolt} size="md" iconColor="#d9c500" />
        </View>
      </Case>
      <Case name="BackgroundIcon: default, square, circle, squircle, none">
        <View style={styles.row}>
          {(['default', 'square', 'circle', 'squircle', 'none'] as const).map((shape) => (
            <BackgroundIcon key={shape} shape={shape} phosphorIcon={GlobeIcon} backgroundColor="#004BFF" />
          ))}
          <BackgroundIcon shape="circle" size="lg" phosphorIcon={GlobeIcon} weight="fill" backgroundColor="#bf1616" />
        </View>
      </Case>
      <Case name="Squircle: xs to xl">
        <View style={styles.row}>
          {(['xs', 'sm', 'md', 'lg', 'xl'] as const).map((size) => (
            <Squircle key={size} size={size} />
          ))}
        </View>
      </Case>
      <Case name="ActivityIndicator 12 to 40; Badge">
        <View style={styles.row}>
          {[12, 16, 20, 40].map((size) => (
            <ActivityIndicator key={size} size={size} indicatorColor="#4cd9ac" />
          ))}
          <Badge value={3} />
          <Badge value="128" />
        </View>
      </Case>
      <Case name="PageIcon">
        <View style={styles.row}>
          <PageIcon icon={CheckCircleIcon} color="#4cd9ac" />
          <PageIcon icon={CheckCircleIcon} color="#bf1616" customSize={64} />
        </View>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' },
});
