import { withSimulators } from '../simulators';

/** Draws the simulated cards beside the application, in builds that have some. */
export async function showCardPanel(): Promise<void> {
  if (withSimulators) (await import('simulators/card/panel/panel')).showCardPanel();
}
