import { StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/Images';
import { SVGImages } from '@/assets/SVGImages';
import { Image } from '@/components/design-system-ui';
import { Case } from '../Case';

const pictures = Object.entries(Images);

export default function Pictures() {
  return (
    <>
      <Case name="SVGImages in their own sizes (Logo at 56)">
        <View style={styles.row}>
          {Object.entries(SVGImages).map(([name, Picture]) => (
            <View key={name} style={styles.item}>
              {name.startsWith('Logo') ? <Picture width={56} height={56} /> : <Picture color="#4CEAAC" />}
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      </Case>
      <Case name="Images">
        <View style={styles.row}>
          {pictures.map(([name, Picture]) => (
            <View key={name} style={styles.item}>
              {typeof Picture === 'function' ? (
                <Picture width={40} height={40} />
              ) : (
                <Image
                  src={Picture}
                  shape="square"
                  squircleSize={56}
                  resizeMode="contain"
                  containerStyle={styles.box}
                />
              )}
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'flex-end' },
  item: { alignItems: 'center', gap: 4 },
  box: { width: 56, height: 56 },
  name: { color: '#8a8a8a', fontSize: 9 },
});
