/** Creates the wallet records of a card or the software wallet: one for each coin, with its first address. */
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { FormerAddresses } from '@/database/wallets/formerAddresses';
import { getWalletRepository, type NewWallet } from '@/database/wallets/walletRepository';
import { getCoinName, getDecimal, getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { findMissingMainCoins } from '@/services/wallets/missingMainCoins';
import { CardTypeMapper } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import type { Accounts } from './accounts';
import { AddressDeriver } from './addressDeriver';

/** The coins of a new wallet, in this order. */
export const DEFAULT_COIN_TYPES: readonly CoinType[] = [CoinType.BTC86, CoinType.ETH];

/** The M card doesn't support taproot addresses. */
const DEFAULT_COIN_TYPES_M: readonly CoinType[] = [CoinType.BTC, CoinType.ETH];

export const getDefaultCoinTypes = (cardId: string): readonly CoinType[] =>
  CardTypeMapper.isMCard(cardId) ? DEFAULT_COIN_TYPES_M : DEFAULT_COIN_TYPES;

/** From the token list, or from the token's contract. */
export interface TokenInformation {
  name: string;
  symbol: string;
  decimals: number;
}

/**
 * The records to create. A token brings its chain's own coin, which pays its fees, unless the card has it. Keys come from
 * the map, or else from another wallet of the same network on this card: a new token shares its addresses.
 */
export async function recoverWallets(
  cardId: string,
  coinTypes: readonly CoinType[],
  tokens: Readonly<Record<CoinType, TokenInformation>> = {},
  { extendedKeyMap = {}, addressMap = {} }: Partial<Accounts> = {},
): Promise<NewWallet[]> {
  const stored = getWalletRepository().queryWalletsByFilter({ cardId });
  return Promise.all(
    [...findMissingMainCoins(cardId, coinTypes), ...coinTypes].map(async coinType => {
      const mainCoin = getMainCoin(coinType);
      const givenKey = extendedKeyMap[mainCoin];
      const neighbour = stored.find(
        wallet =>
          getMainCoin(wallet.coinType) === mainCoin &&
          !wallet.lacksAddresses &&
          (!givenKey || wallet.extendedKey === givenKey),
      );
      const extendedKey = givenKey || neighbour?.extendedKey || '';
      // Key derivation is slow: give the screen a chance to draw.
      await delay(0);
      const findAddresses = () => {
        const derived = addressMap[mainCoin] ?? [AddressDeriver.deriveAddress(mainCoin, extendedKey, 0)];
        const former = FormerAddresses.recall(cardId, coinType, derived[0] ?? '');
        if (former && former.length >= derived.length) return former;
        return derived.map((address, index) => ({ index, address, hidden: false }));
      };
      const addresses = neighbour?.addresses ?? findAddresses();
      const token = isToken(coinType) ? tokens[coinType] : undefined;
      return {
        coinType,
        coinName: token?.name ?? getCoinName(coinType) ?? '',
        symbol: token?.symbol ?? getSymbol(coinType),
        decimals: token?.decimals ?? getDecimal(coinType),
        explorerUrl: CoinUtils.getExploreUrlByCoinType(coinType),
        enabled: true,
        extendedKey,
        // No balance yet: unknown is not zero.
        addresses: addresses.map(({ index, address, hidden }) => {
          const entity = AddressEntityFactory.createAddressEntity(coinType, index, address, '', hidden);
          return { ...entity, label: FormerAddresses.findLabel(cardId, coinType, address) ?? entity.label };
        }),
      };
    }),
  );
}
