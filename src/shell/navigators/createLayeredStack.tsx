import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type createNativeStackNavigator,
  type NativeStackNavigationEventMap,
  type NativeStackNavigationOptions,
  type NativeStackNavigatorProps,
  NativeStackView,
} from '@react-navigation/native-stack';
import { Layer } from '@/components/design-system-ui/portal/Layer';
import { PortalHost } from '@/components/design-system-ui/portal/PortalHost';
import { SCREENS_HOST } from '@/components/design-system-ui/portal/PortalHostContext';

/** In ms. */
const FADE_DURATION = 200;

/**
 * The library would give each route with a `presentation` a native window of its own. Here these routes are layers of the
 * app's one window, above all screens: also above one that a link has opened since.
 */
function LayeredStack(props: NativeStackNavigatorProps) {
  const { state, descriptors, describe, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);
  const isRaised = ({ key }: { key: string }) => descriptors[key]?.options.presentation !== undefined;
  const screens = state.routes.filter((route) => !isRaised(route));
  const raised = state.routes.filter(isRaised);

  return render(
    <>
      <Layer isCovered={raised.length > 0}>
        <PortalHost name={SCREENS_HOST}>
          <NativeStackView
            state={{ ...state, routes: screens, index: screens.length - 1 }}
            navigation={navigation}
            descriptors={descriptors}
            describe={describe}
          />
        </PortalHost>
      </Layer>
      {raised.map(({ key }, place) => (
        <Layer
          key={key}
          isCovered={place < raised.length - 1}
          fadeDuration={descriptors[key]?.options.animationDuration ?? FADE_DURATION}
          style={descriptors[key]?.options.contentStyle}
        >
          <PortalHost name={key}>{descriptors[key]?.render()}</PortalHost>
        </Layer>
      ))}
    </>,
  );
}

/** A native stack in which nothing but the screens themselves is native. */
export const createLayeredStack: typeof createNativeStackNavigator = createNavigatorFactory(LayeredStack);
