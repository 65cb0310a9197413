/**
 * Cards that tell their thief's keys. They repeat the ID and the digest of the owner's card, which anybody near can read, or
 * are counterfeits that are given a phrase.
 */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp, executeTap } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { thiefsSeeds, walletRegisters } from 'simulators/card/prepared';
import type { CardModel } from 'simulators/card/profiles';
import { beforeAll, expect, test } from 'vitest';
import { readAccounts } from '@/chains/accounts';
import { readMoreAddresses } from '@/chains/cardAddresses';
import { getDefaultCoinTypes, recoverWallets } from '@/chains/recoverWallets';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';

const { XRP } = CoinType;
const CARDS: [string, CardModel][] = [
  ['QDU0000001', 'Uvo'],
  ['QDR0000001', 'Ro'],
  ['QDM0000001', 'M'],
];

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
});

/** With all that is looked at before the card is used. */
async function reach<T>(cardId: string, action: () => Promise<T>): Promise<T> {
  if (cardId.startsWith('QDR')) {
    cardsAround.hold(cardId);
    return executeTap(action);
  }
  await connectAndVerify({ cardId, bleDeviceId: `device-${cardId.toLowerCase()}` }, () => {});
  return action().finally(disconnectCard);
}

/** A card that this phone knows, with its default coins. */
async function ownCard(cardId: string, model: CardModel) {
  const card = cardsAround.add(model, { cardId, main: walletRegisters });
  getCardRepository().create(cardId);
  getCardRepository().markAsOnboarded(cardId, true);
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  const coinTypes = getDefaultCoinTypes(cardId);
  const accounts = await reach(cardId, () => readAccounts(cardId, coinTypes));
  getWalletRepository().createWallets(cardId, await recoverWallets(cardId, coinTypes, undefined, accounts));
  return card;
}

test.each(CARDS)('%s adds no coin beside its impostor', async (cardId, model) => {
  const card = await ownCard(cardId, model);
  const heard: (string | undefined)[] = [];
  card.interfere = name => void heard.push(name);
  const { extendedKeyMap } = await reach(cardId, () => readAccounts(cardId, [XRP]));
  expect(extendedKeyMap[XRP]).toBeTruthy();
  // A known one, and the new one.
  expect(heard.filter(name => name === 'GET_EXT_KEY')).toHaveLength(2);

  cardsAround.add(model, { ...card.state, thiefsSeeds });
  for (const ask of [() => readAccounts(cardId, [XRP]), () => readMoreAddresses(cardId)]) {
    const refusal = { name: 'DeviceChangedError', hasOtherWallet: true };
    await expect(reach<unknown>(cardId, ask)).rejects.toMatchObject(refusal);
  }
});
