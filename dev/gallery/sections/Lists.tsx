import { ArrowsClockwiseIcon, ListIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SelectItem, Typography } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { LazyFlatList } from '@/components/lists/LazyFlatList';
import { GradientBackgroundColorSet } from '@/components/screen-frame/GradientBackgroundColorSet';
import { ScreenContainer } from '@/components/screen-frame/ScreenContainer';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { RefreshControl } from '@/platform/refresh-control';
import { Case } from '../Case';

const numbers = Array.from({ length: 45 }, (_, index) => index + 1);
const renderEmpty = (text: string) => <EmptyList icon={ListIcon} title={`Nothing for "${text}"`} />;
const search = (items: number[], text: string) => items.filter((item) => String(item).includes(text));

function Row({ number }: { number: number }) {
  return <SelectItem label={`Number ${number}`} wrapperStyle={styles.row} onPress={() => undefined} />;
}

export default function Lists() {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = () => {
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), 1500);
  };
  return (
    <>
      <Case name="FlatListScreen: 45 rows, to be searched and pulled down">
        <View style={styles.screen}>
          <FlatListScreen
            title="Numbers"
            autoFocus={false}
            items={numbers}
            searchFunction={search}
            renderItem={({ item }) => <Row number={item} />}
            renderListEmptyComponent={renderEmpty}
            rightIconOption={{ icon: ArrowsClockwiseIcon, onPress: refresh }}
            refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
          />
        </View>
      </Case>
      <Case name="LazyFlatList: a grid; on a panel; loading">
        <View style={styles.list}>
          <LazyFlatList
            items={numbers}
            numberColumns={2}
            renderItem={({ item }) => (
              <View style={styles.tile}>
                <Typography.Text style={styles.text}>{item}</Typography.Text>
              </View>
            )}
            renderListEmptyComponent={renderEmpty}
          />
        </View>
        <View style={styles.list}>
          <LazyFlatList
            isShowListWrapper
            items={numbers.slice(0, 3)}
            renderItem={({ item }) => <Row number={item} />}
            renderListEmptyComponent={renderEmpty}
          />
        </View>
        <View style={styles.list}>
          <LazyFlatList items={numbers} loading renderItem={() => null} renderListEmptyComponent={renderEmpty} />
        </View>
      </Case>
      <Case name="ScreenContainer: rising, falling, one token, own colour">
        {GradientBackgroundColorSet.map((colors) => (
          <View key={colors[0]} style={styles.list}>
            <ScreenContainer gradientBackground={colors} />
          </View>
        ))}
        <View style={styles.list}>
          <ScreenContainer backgroundColor="#004BFF" />
        </View>
      </Case>
      <Case name="SubScreenContainer">
        <View style={styles.list}>
          <SubScreenContainer title="Settings" navigation={{ goBack: () => undefined }} />
        </View>
      </Case>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { height: 600, marginHorizontal: -16 },
  list: { height: 240 },
  row: { marginHorizontal: 16, marginBottom: 8 },
  tile: { width: 170, height: 90, borderRadius: 8, backgroundColor: '#1A1A1A' },
  text: { color: '#fff', padding: 12 },
});
