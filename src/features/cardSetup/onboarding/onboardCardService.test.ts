import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { knownPhrase } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { deriveExtendedKeyMapForSoftware } from '@/chains/accounts';
import { DEFAULT_COIN_TYPES } from '@/chains/recoverWallets';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { OnboardMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { stubLocalStorage } from '../../../../tools/testing/localStorage';
import { CardHoldsOtherWalletError, OnboardCardService } from './onboardCardService';

stubLocalStorage();

test('a second card of a set opens the existing wallet, and adds none', async () => {
  await prepareDatabase();
  const cards = getCardRepository();
  const accountDigest20 = 'ab'.repeat(20);
  cards.create('QDR0000001');
  cards.markAsOnboarded('QDR0000001', true);
  const held = { cardId: 'QDR0000002', accountDigest20 } as ConnectedCardInfo;
  // The second one as early versions have stored it.
  for (const stored of [accountDigest20, '']) {
    cards.updateAccountDigests('QDR0000001', accountDigest20.slice(0, 10), stored);
    await expect(
      OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap: {} }),
    ).rejects.toMatchObject({ name: 'CardAlreadyOnboardedError', scannedCardId: 'QDR0000001' });
  }
  expect(cards.findAllOnboarded().map(({ cardId }) => cardId)).toEqual(['QDR0000001']);
});

test('a restored card’s further addresses are searched, also after another wallet was created', async () => {
  await prepareDatabase();
  const cardId = 'QDR0000003';
  getCardRepository().create(cardId);
  getCardRepository().markAsOnboarded(cardId, true);
  getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
  const held = { cardId, accountDigest20: 'cd'.repeat(20) } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap, isRepair: true });
  expect(AddressSearches.isLooking(cardId)).toBe(true);
});

test('a card with a new seed shows no wallet of its old one', async () => {
  await prepareDatabase();
  const cardId = 'QDU0000005';
  const cards = getCardRepository();
  cards.create(cardId);
  cards.updateAccountDigests(cardId, 'ab'.repeat(5), 'ab'.repeat(20));
  cards.markAsOnboarded(cardId, true);
  const ripple = { coinType: CoinType.XRP, coinName: 'XRP', symbol: 'XRP', decimals: 6, explorerUrl: '' };
  getWalletRepository().createWallets(cardId, [{ ...ripple, addresses: [], enabled: true, extendedKey: '' }]);
  const held = {
    cardId,
    accountDigest: 'cd'.repeat(5),
    accountDigest20: 'cd'.repeat(20),
  } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  const failure = await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap }).catch(
    e => e,
  );
  expect(failure).toBeInstanceOf(CardHoldsOtherWalletError);
  expect(cards.findOneById(cardId)?.lostPairing).toBe(true);
  await failure.replaceWallets();
  const coins = getWalletRepository().queryWalletsByFilter({ cardId });
  expect(coins.map(({ coinType }) => coinType).sort()).toEqual([...DEFAULT_COIN_TYPES].sort());
});

test('the owner of a card can replace a single odd key that this phone has of it', async () => {
  await prepareDatabase();
  const cardId = 'QDR0000006';
  const accountDigest20 = 'ef'.repeat(20);
  const held = { cardId, accountDigest20 } as ConnectedCardInfo;
  const extendedKeyMap = await deriveExtendedKeyMapForSoftware(knownPhrase, DEFAULT_COIN_TYPES);
  const { ETH, BTC86 } = CoinType;
  const stored = { ...extendedKeyMap, [ETH]: extendedKeyMap[BTC86] ?? '' };
  await OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap: stored });
  await expect(
    OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap, isRepair: true }),
  ).rejects.toThrow(CardHoldsOtherWalletError);
});
