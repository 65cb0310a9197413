/*
 * Finds the main coins of a card's wallets and has the connected M card derive their keys again,
 * one coin after the other. Each new key is compared with the stored one. Errors of single coins
 * are collected and returned, while a failure to read the card info rejects the whole call. The
 * caller must keep the card connected until the end.
 */
import { note } from 'card/note';
import { getCardServiceByCardType } from 'card/registry';
import { deriveKeysForHardware } from '@/chains/accounts';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { isSameExtendedKey } from '@/coins/extendedKey';
import { getCardRepository } from '@/database/cards/cardRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getWalletService } from '@/services/wallets/walletService';
import { CardType, WalletModeMapper } from '@/utils/cardId';

const CALLER = 'useRederiveAddressUseCase';

/**
 * A chain and two of its tokens give one entry, as all three map to the same main coin and the Set
 * drops the repeats.
 */
export const RederiveAddressRules = {
  /** A token has the same key as its chain. */
  getMainCoinTypesToRederive: (wallets: readonly { coinType: CoinType }[]): CoinType[] => [
    ...new Set(wallets.map(({ coinType }) => getMainCoin(coinType))),
  ],
};

export const findMainCoinTypesToRederive = (cardId: string): CoinType[] =>
  RederiveAddressRules.getMainCoinTypesToRederive(getWalletService().queryWalletsByFilter({ cardId }));

/** Derives the keys of these coins again on the connected M card. Returns the coins that failed. */
export async function rederiveAddress(
  cardId: string,
  mainCoinTypes: readonly CoinType[],
): Promise<CoinType[]> {
  const { walletStatus } = await getCardServiceByCardType(CardType.M).getCardInfo();
  // A card without a wallet has no keys to derive, so this counts as a run without failures.
  if (!walletStatus) return [];
  const walletMode = WalletModeMapper.mapFromCardId(cardId);
  const wallets = getWalletService().queryWalletsByFilter({ cardId });
  const report = { domain: SentryDomain.FirmwareUpdate, caller: CALLER };
  const failedCoinTypes: CoinType[] = [];
  for (const coinType of mainCoinTypes) {
    // Caught for each coin, so that one failure doesn't keep the remaining coins from being
    // derived.
    try {
      const keys = await deriveKeysForHardware(walletMode, [coinType], cardId);
      const derived = keys.extendedKeyMapByCoinType[coinType];
      const stored = wallets.find(wallet => wallet.coinType === coinType)?.extendedKey;
      // A mismatch isn't added to the failed coins, so it leads to no retry; it marks the pairing
      // as lost instead. If either key is missing, there is nothing to compare and the coin
      // passes.
      if (derived && stored && !isSameExtendedKey(derived, stored)) {
        // The home then warns before somebody sends coins to this wallet.
        note(() => getCardRepository().markAsLostPairing(cardId));
        SentryWrapper.reportMessage(`${CALLER} >>> derived extended key mismatched.`, {
          ...report,
          name: 'rederivedExtendedKeyMismatched',
          level: 'warning',
          tags: { coinType },
        });
      }
    } catch (error) {
      console.log(`${CALLER}.rederiveAddress >>> coinType=${coinType} error=${String(error)}`);
      failedCoinTypes.push(coinType);
    }
  }
  SentryWrapper.reportMessage(`${CALLER}.rederiveAddress finished.`, {
    ...report,
    name: 'rederiveAddressFinished',
    tags: { cardId, total: mainCoinTypes.length, failed: failedCoinTypes.length },
    extras: { mainCoinTypes, failedCoinTypes },
  });
  return failedCoinTypes;
}
