import type {
  NavigationAction,
  NavigationState,
  ParamListBase,
  PartialState,
  Router,
  StackNavigationState,
} from '@react-navigation/native';

type State<ParamList extends ParamListBase> = StackNavigationState<ParamList>;

/** The actions that open a screen. */
const openings = ['NAVIGATE', 'PUSH', 'REPLACE'];

/**
 * For `UNSTABLE_router` of every stack. "Navigate" goes back to a route that is open already, instead of opening it
 * twice, and "go back" closes the screen that asks for it, also when another one has come to lie above it. A screen that
 * has been left opens nothing: a second tap can reach it before it is out of sight.
 */
export const stackRules = <ParamList extends ParamListBase, Action extends NavigationAction>(
  original: Router<State<ParamList>, Action>,
): Partial<Router<State<ParamList>, Action>> => ({
  getStateForAction: (state, action, options) =>
    openings.includes(action.type) && isFromLeftScreen(state, action)
      ? state
      : original.getStateForAction(state, adapt(state, action), options),
});

function adapt<Action extends NavigationAction>(state: State<ParamListBase>, action: Action): Action {
  if (action.type === 'NAVIGATE') return { ...action, payload: { ...action.payload, pop: true } };
  const isOwnScreen = state.routes.some(({ key }) => key === action.source);
  return action.type === 'GO_BACK' && isOwnScreen ? { ...action, target: state.key } : action;
}

const isFromLeftScreen = ({ routes, index }: State<ParamListBase>, { source }: NavigationAction) =>
  source !== undefined && routes.some((route, place) => place !== index && holds(route, source));

interface Route {
  key?: string;
  state?: NavigationState | PartialState<NavigationState>;
}

/** Whether the action came from the route itself, or from a navigator within it. */
const holds = ({ key, state }: Route, source: string): boolean =>
  key === source || !!state?.routes.some((route) => holds(route, source));
