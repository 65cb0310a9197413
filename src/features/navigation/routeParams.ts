/**
 * What each screen is handed. A feature adds the routes of its own screens here, and the screens themselves to the
 * route list of the application. Secrets never travel this way.
 */
import type { RouteName } from '@/utils/routeName.table';

/** A navigator inside of another: which of its screens opens, and what that one is handed. */
export interface NestedRoute {
  screen?: RouteName;
  params?: object;
}

export interface RouteParams {
  [RouteName: string]: object | undefined;
}
