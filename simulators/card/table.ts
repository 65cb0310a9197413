/** Cards that lie between several phones. They live outside of the phones' pages, which reach them by `cardTable`. */
import type { CardLink, SimulatedCard } from './card';
import type { FreeCard } from './central';

/** What one phone can do with them. Its links have numbers. */
interface Reach {
  find(): Promise<string[]>;
  /** Undefined if another phone was faster. */
  connect(cardId: string): Promise<number | undefined>;
  /** Resolves once the link has ended, whoever has ended it. */
  waitForEnd(link: number): Promise<void>;
  request(link: number, head: string, data: string): Promise<string>;
  close(link: number): Promise<void>;
}

type Ask = <Name extends keyof Reach>(
  name: Name,
  ...given: Parameters<Reach[Name]>
) => ReturnType<Reach[Name]>;

declare global {
  /** Only there if a test has put the phone beside others. */
  var cardTable: Ask | undefined;
}

/** For a phone's page. */
export async function findCardsOnTable(): Promise<FreeCard[]> {
  const ask = globalThis.cardTable;
  if (!ask) return [];
  return (await ask('find')).map(cardId => ({
    cardId,
    async connect(onLost) {
      const link = await ask('connect', cardId);
      if (link === undefined) return undefined;
      void ask('waitForEnd', link).then(onLost);
      return {
        request: (head, data) => ask('request', link, head, data),
        close: () => void ask('close', link),
      };
    },
  }));
}

/** For whoever has the cards: one phone's `cardTable`, and what happens when that phone is switched off. */
export function reachCards(cards: readonly SimulatedCard[]): { ask: Ask; leave(): void } {
  const links: { link: CardLink; ended: Promise<void> }[] = [];
  const linkOf = (number: number) => {
    const found = links[number];
    if (!found) throw new Error(`There was no link ${number}`);
    return found;
  };
  const reach: Reach = {
    find: async () => cards.filter(card => !card.isConnected).map(({ state }) => state.cardId),
    async connect(cardId) {
      const card = cards.find(({ state, isConnected }) => state.cardId === cardId && !isConnected);
      if (!card) return undefined;
      let end = () => {};
      const ended = new Promise<void>(resolve => {
        end = resolve;
      });
      return links.push({ link: card.connect(end), ended }) - 1;
    },
    waitForEnd: number => linkOf(number).ended,
    request: (number, head, data) => linkOf(number).link.request(head, data),
    close: async number => linkOf(number).link.close(),
  };
  return {
    ask: (name, ...given) =>
      (reach[name] as (...given: unknown[]) => ReturnType<Reach[typeof name]>)(...given),
    leave: () => {
      for (const { link } of links) link.close();
    },
  };
}
