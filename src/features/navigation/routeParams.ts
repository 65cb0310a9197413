/** What the screens are handed, by route. Secrets never travel this way. */
export interface RouteParams {
  [RouteName: string]: object | undefined;
}
