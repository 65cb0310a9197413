/*
 * Tests on which chain a browser tab opens for different cards, with the real store and a prepared
 * database. Each case switches the card before it renders the hook, because the card decides which
 * chains can be used.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { useTabNetwork } from './browserNetworks';

const { BSC, ETH, SOL } = CoinType;

beforeAll(async () => {
  await prepareDatabase();
  getCardRepository().create('QDU2');
  // This version is too old for Solana's sites, which the last case needs to fall back from SOL to
  // ETH.
  getCardRepository().updateCardInfo('QDU2', { seVersion: 335 });
});

// The columns are the card, the chain stored in the tab and the chain it should open on. Refused
// chains end at ETH.
test.each([
  ['QDU1', SOL, SOL],
  ['QDM1', BSC, BSC],
  // Chosen with another wallet.
  ['QDM1', SOL, ETH],
  ['QDU1', 'CustomEvm=5001', ETH],
  // Its firmware can't sign for Solana's sites yet.
  ['QDU2', SOL, ETH],
])('%s opens a tab that was left with the network %s on %s', (cardId, network, expected) => {
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  expect(renderHook(() => useTabNetwork({ network }), { wrapper }).result.current).toBe(expected);
});
