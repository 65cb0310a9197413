/**
 * Maps the page's route to its parameters: `undefined` means none.
 */
export interface WelcomeRoutes {
  WELCOME: undefined;
}
