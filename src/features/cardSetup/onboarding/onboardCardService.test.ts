import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { expect, test } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { stubLocalStorage } from '../../../../tools/testing/localStorage';
import { OnboardCardService } from './onboardCardService';

stubLocalStorage();

test('a second card of a set leads to the wallet that is here, and makes no second one', async () => {
  await prepareDatabase();
  const cards = getCardRepository();
  const accountDigest20 = 'ab'.repeat(20);
  cards.create('QDR0000001');
  cards.updateAccountDigests('QDR0000001', accountDigest20.slice(0, 10), accountDigest20);
  cards.markAsOnboarded('QDR0000001', true);
  const held = { cardId: 'QDR0000002', accountDigest20 } as ConnectedCardInfo;
  await expect(
    OnboardCardService.createAndOnboardHardwareCard(held, { extendedKeyMap: {} }),
  ).rejects.toMatchObject({ name: 'CardAlreadyOnboardedError', scannedCardId: 'QDR0000001' });
  expect(cards.findAllOnboarded().map(({ cardId }) => cardId)).toEqual(['QDR0000001']);
});
