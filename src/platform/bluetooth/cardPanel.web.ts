import { withSimulators } from '../simulators';

/** Shows the simulated cards beside the app, in builds with simulators. */
export async function showCardPanel(): Promise<void> {
  if (withSimulators) (await import('simulators/card/panel/panel')).showCardPanel();
}
