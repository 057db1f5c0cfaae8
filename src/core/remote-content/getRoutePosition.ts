export interface ShownRoute {
  name: string;
  /** A navigator that has not been drawn yet has no index. */
  state?: { index?: number; routes: readonly ShownRoute[] };
}

const positions: Partial<Record<string, string>> = {
  Tokens: 'token',
  NFTs: 'nft',
  Earning: 'earning',
  Crowdloans: 'crowdloan',
};

function getFocusedRoute(route: ShownRoute | undefined): ShownRoute | undefined {
  const { routes = [], index = routes.length - 1 } = route?.state ?? {};
  return routes[index];
}

/** What the service calls the place that the user sees; "" for a place that it has no name for. */
export function getRoutePosition(route: ShownRoute): string {
  const isNavigator = route.name === 'Home' || route.name === 'Drawer';
  const shown = isNavigator ? getFocusedRoute(getFocusedRoute(route)) : route;
  return positions[shown?.name ?? ''] ?? '';
}
