/*
 * Runs single actions through a real stack router overlaid with `stackRules` and compares the
 * names of the routes that remain. Each case lists the open routes from bottom to top, then the
 * action and the expected names. Nothing is rendered: state goes in and comes out as plain data.
 */
import { CommonActions, StackRouter } from '@react-navigation/routers';
import { stackRules } from './stackRules';

const routeNames = ['Home', 'Login', 'History'];
const options = { routeNames, routeParamList: {}, routeGetIdList: {} };

type Action = Parameters<ReturnType<typeof StackRouter>['getStateForAction']>[1];

function act(names: string[], action: Action): string[] | undefined {
  const original = StackRouter({});
  // The spread replaces methods on a copy, so the rules still reach the router's own
  // `getStateForAction` through `original`.
  const { getStateForAction } = { ...original, ...stackRules(original) };
  // Key equals name, so a case can name a route as the action's `source`; "elsewhere" matches no
  // key and stands for a screen of an inner stack.
  const routes = names.map((name) => ({ name, key: name }));
  const state = original.getRehydratedState({ routes, index: names.length - 1 }, options);
  return getStateForAction(state, action, options)?.routes.map(({ name }) => name);
}

it.each<[string, string[], Action, string[]]>([
  ['a route that is open comes back', ['Home', 'Login', 'History'], CommonActions.navigate('Home'), ['Home']],
  ['another one is opened', ['Home'], CommonActions.navigate('History'), ['Home', 'History']],
  [
    'a screen beneath another closes itself',
    ['Home', 'Login', 'History'],
    { ...CommonActions.goBack(), source: 'Login' },
    ['Home', 'History'],
  ],
  [
    'a screen of an inner stack closes the one that holds it',
    ['Home', 'History'],
    { ...CommonActions.goBack(), source: 'elsewhere' },
    ['Home'],
  ],
  [
    'a screen that has been left opens nothing',
    ['Home', 'Login'],
    { ...CommonActions.navigate('History'), source: 'Home' },
    ['Home', 'Login'],
  ],
  [
    'the screen in front opens others',
    ['Home', 'Login'],
    { ...CommonActions.navigate('History'), source: 'Login' },
    ['Home', 'Login', 'History'],
  ],
])('%s', (_, names, action, expected) => {
  expect(act(names, action)).toEqual(expected);
});
