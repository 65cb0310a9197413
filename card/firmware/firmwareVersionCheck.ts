/*
 * Compares the firmware version stored for a card with the minimum that each coin needs, and
 * throws at the first coin that needs more. It doesn't ask the card itself.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { findMinSeVersion } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';

/** The card's firmware doesn't support the coin yet. */
export class FirmwareNeedUpdate extends Error {
  override readonly name = 'FirmwareNeedUpdate';

  constructor(coinType: CoinType, minimum: number) {
    // The `seVersion` in the message is the version that the coin needs, not the one on the card.
    super(`useRecoverHardwareWalletUseCase firmware too low. coinType=${coinType} seVersion=${minimum}`);
  }
}

/** Throws for the first coin that the card's firmware doesn't support. Uses the stored version. */
export function checkFirmwareVersionThrowError(coinTypes: readonly CoinType[], cardId: string): void {
  const seVersion = getCardRepository().findOneById(cardId)?.seVersion;
  // An unknown card, a missing version and 0 all pass without a check, even for coins that have no
  // configuration.
  if (!seVersion) return;
  const flow = getQDFlowTypeByCardId(cardId);
  for (const coinType of coinTypes) {
    const coin = getCoinConfigRepo().getCoin(coinType);
    if (!coin) throw new Error('checkFirmwareVersionThrowError coin not found.');
    const minimum = findMinSeVersion(coinType, coin, flow);
    // With 310 stored and a minimum of 311 this throws; with 311 stored the loop goes on to the
    // next coin.
    if (minimum > seVersion) throw new FirmwareNeedUpdate(coinType, minimum);
  }
}
