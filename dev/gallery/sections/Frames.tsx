/*
 * Shows whole screen frames inside the gallery, each in a small navigation setup of its own. Every
 * sample becomes the first screen of its stack, next to two targets that print the route they were
 * opened with. That way the header's navigation can be tried without the real screens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { Header } from '@/components/header/Header';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import { Case } from '../Case';

/**
 * The samples share this navigator, but each container keeps its own history.
 */
const Stack = createNativeStackNavigator();

/**
 * The screens are defined at module level so that their identity stays the same between renders; a
 * component created inline would be remounted each time. They may use the styles declared at the
 * end because they run only after the module has loaded.
 */
const WithMainHeader = () => (
  <ContainerWithSubHeader title="Tokens" isShowMainHeader showLeftBtn={false}>
    <TextComponent style={styles.text}>The screen's content</TextComponent>
  </ContainerWithSubHeader>
);
const Plain = () => (
  <>
    <ContainerWithSubHeader title="History" titleTextAlign="left" backgroundColor="#1a1a1a" />
    <Header disabled />
    <Header rightComponent={<TextComponent style={styles.text}>Right</TextComponent>} />
  </>
);
const Transaction = () => (
  <TransactionLayout title="Start earning" showRightHeaderButton>
    <TextComponent style={styles.text}>The form</TextComponent>
  </TransactionLayout>
);
/**
 * Without parameters the text ends in the word undefined, since JSON.stringify returns undefined
 * for it.
 */
const Opened = ({ route }: { route: { name: string; params?: object } }) => (
  <TextComponent style={styles.text}>{`${route.name} ${JSON.stringify(route.params)}`}</TextComponent>
);

/** A little app around the screen: what the main header opens shows its parameters. */
function Screen({ screen }: { screen: () => React.ReactNode }) {
  // The containers leave the document title alone; on the web several of them on one page would
  // otherwise compete for it.
  return (
    <View style={styles.screen}>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: styles.content }}>
          <Stack.Screen name="Sample" component={screen} />
          <Stack.Screen name="AccountsScreen" component={Opened} />
          <Stack.Screen name="Drawer" component={Opened} />
        </Stack.Navigator>
      </NavigationContainer>
    </View>
  );
}

export default function Frames() {
  return (
    <>
      <Case name="ContainerWithSubHeader with the main header">
        <Screen screen={WithMainHeader} />
      </Case>
      <Case name="Without it; Header disabled, with a component of its own at the right">
        <Screen screen={Plain} />
      </Case>
      <Case name="TransactionLayout">
        <Screen screen={Transaction} />
      </Case>
    </>
  );
}

/**
 * The fixed height gives the stack, which fills its parent, a definite space inside the page.
 */
const styles = StyleSheet.create({
  screen: { height: 200, marginHorizontal: -16 },
  content: { backgroundColor: '#0c0c0c' },
  text: { color: '#fff', padding: 16 },
});
