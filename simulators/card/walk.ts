import type { Mishap, SimulatedCard } from './card';

export interface Disturbance {
  mishap: Mishap;
  /** For people: which command it was. */
  at: string;
}

/**
 * Uses a fresh card again and again. Each time another command goes wrong, in each of the ways given. Ends with a run
 * that has no such command any more. `use` hears what went wrong once it has.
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
