/*
 * Stores a card with a given firmware version, runs the check for a list of coins and compares the
 * name of the error thrown, or undefined if none is.
 */
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { checkFirmwareVersionThrowError } from './firmwareVersionCheck';

const { ETH, BASE } = CoinType;

beforeAll(prepareDatabase);

// The second and third rows show that the order of coins counts: at 310, `BASE` fails before
// 'unknown' is reached, while 'unknown' in front gives a plain `Error`. 311 passes, so a version
// equal to the minimum is enough.
test.each<[string, number | undefined, CoinType[], string | undefined]>([
  ['QDU1', undefined, [BASE, 'unknown'], undefined],
  ['QDU1', 310, [ETH, BASE, 'unknown'], 'FirmwareNeedUpdate'],
  ['QDU1', 310, ['unknown', BASE], 'Error'],
  ['QDU1', 311, [ETH, BASE], undefined],
  ['QDR1', 16, [ETH, BASE], undefined],
  ['SW1', 1, [ETH, BASE], undefined],
])('%s with firmware %s, for %s: %s', (cardId, seVersion, coinTypes, expected) => {
  // Rows share one database, and QDU1 occurs in several, so it is created only once.
  if (!getCardRepository().findOneById(cardId)) getCardRepository().create(cardId);
  getCardRepository().updateCardInfo(cardId, { seVersion });
  let failure: Error | undefined;
  try {
    checkFirmwareVersionThrowError(coinTypes, cardId);
  } catch (error) {
    failure = error as Error;
  }
  expect(failure?.name).toBe(expected);
});
