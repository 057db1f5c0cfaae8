import type { NavigatorScreenParams } from '@react-navigation/native';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { HomeDrawerParamList } from '@/core/navigation/routes';

const tokenList: NavigatorScreenParams<HomeDrawerParamList> = {
  screen: 'Main',
  params: { screen: 'Tokens', params: { screen: 'TokenGroups' } },
};

/** Where the user goes on with another account: `pathName` is the route from which they came. */
export function leaveAccounts(pathName: string | undefined): void {
  switch (pathName) {
    case 'TokenGroupsDetail':
      // What it shows belongs to the account before.
      navigationRef.goBack();
      navigationRef.goBack();
      break;
    case 'SendFund':
    case 'BuyToken':
      navigationRef.navigate('Home', tokenList);
      break;
    default:
      navigationRef.navigate('Home');
  }
}
