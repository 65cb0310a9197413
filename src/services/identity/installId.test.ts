import { beforeAll, expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { keychain } from '@/platform/keychain';
import { MNEMONIC_SEED, SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { noticeLostSecrets } from './installId';

const [PHONE, CARD] = ['SW1', 'QDU0000001'];

beforeAll(prepareDatabase);

test('a phrase that the keychain has lost is asked for again, and no card is', async () => {
  const cards = getCardRepository();
  for (const cardId of [PHONE, CARD]) {
    cards.create(cardId);
    cards.markAsOnboarded(cardId, true);
  }
  const hasLost = () => [PHONE, CARD].map(cardId => !!cards.findOneById(cardId)?.lostPairing);
  await SecureKeychainManager.setGenericMnemonic(`${'abandon '.repeat(11)}about`);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([false, false]);
  await keychain.remove(MNEMONIC_SEED);
  await noticeLostSecrets();
  expect(hasLost()).toEqual([true, false]);
});
