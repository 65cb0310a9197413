import type { Page } from 'playwright-core';
import { createSimulatedCard, type SimulatedCard } from 'simulators/card/card';
import { reachCards } from 'simulators/card/table';

/** Puts a card of the first phone between it and others, whose own cards go. Only one of them has it at a time. */
export async function shareCard(cardId: string, ...phones: [Page, ...Page[]]): Promise<SimulatedCard> {
  const state = await phones[0].evaluate(id => globalThis.cardsAround?.get(id).state, cardId);
  if (!state) throw new Error(`The first phone has no card ${cardId}`);
  const card = createSimulatedCard(state.model, { state });
  for (const page of phones) {
    const { ask, leave } = reachCards([card]);
    page.on('domcontentloaded', leave);
    page.on('close', leave);
    await page.exposeFunction('cardTable', ask);
    await page.evaluate(() => {
      for (const { state } of globalThis.cardsAround?.all ?? []) globalThis.cardsAround?.remove(state.cardId);
    });
  }
  return card;
}
