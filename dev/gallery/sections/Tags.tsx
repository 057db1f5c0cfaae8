import { GlobeIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Divider, Icon, Tag } from '@/components/design-system-ui';
import { Case } from '../Case';

const colors = [
  'primary',
  'secondary',
  'success',
  'processing',
  'error',
  'warning',
  'default',
  'blue',
  'gold',
  'volcano',
  'gray',
];

export default function Tags() {
  return (
    <>
      {(['filled', 'default', 'gray'] as const).map((bgType) => (
        <Case key={bgType} name={`bgType ${bgType}`}>
          <View style={styles.row}>
            {colors.map((color) => (
              <Tag key={color} color={color} bgType={bgType}>
                {color}
              </Tag>
            ))}
          </View>
        </Case>
      ))}
      <Case name="Shapes; icon; closable; own body colour">
        <View style={styles.row}>
          <Tag>default</Tag>
          <Tag shape="square">square</Tag>
          <Tag shape="round">round</Tag>
          <Tag shape="circle">circle</Tag>
          <Tag bgType="default" color="success" icon={<Icon phosphorIcon={GlobeIcon} size="xxs" />}>
            Mainnet
          </Tag>
          <Tag closable color="blue" bgType="default">
            Close me
          </Tag>
          <Tag color="yellow" bgType="default" bgColor="rgba(217, 197, 0, 0.1)">
            Testnet
          </Tag>
        </View>
      </Case>
      <Case name="Divider: solid, dashed">
        <Divider />
        <Divider dashed color="#4cd9ac" />
      </Case>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
