import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type State<ParamList extends ParamListBase> = StackNavigationState<ParamList>;

/**
 * For `UNSTABLE_router` of every stack. "Navigate" goes back to a route that is open already, instead of opening it
 * twice, and "go back" closes the screen that asks for it, also when another one has come to lie above it.
 */
export const stackRules = <ParamList extends ParamListBase, Action extends NavigationAction>(
  original: Router<State<ParamList>, Action>,
): Partial<Router<State<ParamList>, Action>> => ({
  getStateForAction: (state, action, options) => original.getStateForAction(state, adapt(state, action), options),
});

function adapt<Action extends NavigationAction>(state: State<ParamListBase>, action: Action): Action {
  if (action.type === 'NAVIGATE') return { ...action, payload: { ...action.payload, pop: true } };
  const isOwnScreen = state.routes.some(({ key }) => key === action.source);
  return action.type === 'GO_BACK' && isOwnScreen ? { ...action, target: state.key } : action;
}
