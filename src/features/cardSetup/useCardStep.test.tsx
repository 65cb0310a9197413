/*
 * Checks that a phone going to the background drops the card's link on an ordinary set-up screen,
 * but keeps it where the card shows or takes a phrase. Each case sets the route, connects a
 * simulated card, reports the document as hidden and then looks at the link.
 */
import { connectCard } from 'card/connection/cardConnection';
import { cardsAround } from 'simulators/card/around';
import { pairedRegisters } from 'simulators/card/prepared';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '@/features/sign/testing';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { RouteName } from '@/utils/routeName.table';
import { useCardStep } from './useCardStep';

/**
 * Mounts the hook just for its background effect, so the mocked execute function has nothing to
 * do.
 */
function Search() {
  useCardStep({ current: vi.fn() });
  return null;
}

test.each<[string, RouteName, boolean]>([
  ['somebody chooses lets the card go', RouteName.SETUP_UVO_SELECT_CREATION_METHOD, false],
  ['the card shows its phrase keeps it', RouteName.SETUP_UVO_COPY_MNEMONIC_FROM_CARD_TUTORIAL, true],
  ['the card takes a phrase keeps it', RouteName.SETUP_UVO_SECURE_RECOVERY, true],
])('a phone that falls asleep in the set-up while %s', async (_, routeName, isKept) => {
  const card = cardsAround.add('Uvo', { main: pairedRegisters });
  renderInApp(<Search />);
  store.dispatch(routeActions.routeNavigated({ routeName }));
  await connectCard('device-qdu0000001');
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  // The hook doesn't wait for the disconnection, so it gets 50 ms to finish.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(card.isConnected).toBe(isKept);
  visibility.mockRestore();
});
