import type { Mishap, SimulatedCard } from './card';

export interface Disturbance {
  mishap: Mishap;
  /** For people: which command it was. */
  at: string;
}

/**
 * Runs `use` with a new card again and again, and each time another command fails, in each of the given ways. Stops
 * when a run has no further command. `use` can ask what went wrong in its run.
 */
export async function disturbEveryStep(
  mishaps: Mishap[],
  makeCard: () => SimulatedCard,
  use: (card: SimulatedCard, disturbance: () => Disturbance | undefined) => Promise<void>,
): Promise<void> {
  for (let step = 1; ; step++) {
    for (const mishap of mishaps) {
      const card = makeCard();
      let heard = 0;
      let disturbance: Disturbance | undefined;
      card.interfere = name => {
        if (++heard !== step) return undefined;
        disturbance = { mishap, at: `${JSON.stringify(mishap)} at command ${step}, ${name}` };
        return mishap;
      };
      await use(card, () => disturbance);
      if (!disturbance) return;
    }
  }
}
