import { type CardRepository, getCardRepository } from '@/database/cards/cardRepository';
import { CoinPriceMapper } from '@/database/prices/coinPrice';
import { type CoinPriceRepository, getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import type { WalletFilter } from '@/database/wallets/walletFilter';
import { getWalletRepository, type WalletRepository } from '@/database/wallets/walletRepository';
import {
  type CoinConfigRepository,
  getCoinConfigRepo,
  hasNetwork,
} from '@/services/coins/coinConfigRepository';
import { lazy } from '@/utils/singleton';
import { type RegisterableWalletEntity, RegisterableWalletEntityMapper } from './registerableWallet';
import { type WalletEntity, WalletEntityMapper } from './walletEntity';

interface Sources {
  walletRepo: WalletRepository;
  coinPriceRepo: CoinPriceRepository;
  cardRepo: CardRepository;
  /** Called for each read, because start-up replaces the repository when it has loaded the custom networks. */
  getCoinConfigRepo: () => CoinConfigRepository;
}

/** Reads stored wallets together with their coins and prices. */
export class WalletService {
  readonly #sources: Sources;

  constructor(sources: Sources) {
    this.#sources = sources;
  }

  /** Reads wallets and prices once each. Callers that already have them can pass them. */
  queryWalletsByFilter(
    filter: WalletFilter,
    wallets = this.#sources.walletRepo.queryWalletsByFilter(filter),
    prices = this.#sources.coinPriceRepo.queryCoinPricesByFilter(filter),
  ): WalletEntity[] {
    return WalletEntityMapper.mapFromWalletsDTO(
      wallets.filter(({ coinType }) => hasNetwork(coinType)),
      CoinPriceMapper.mapRecordsFromCoinPrices(prices),
      this.#sources.getCoinConfigRepo().getCoinMap(),
    );
  }

  findOneByFilter(filter: WalletFilter): WalletEntity | undefined {
    return this.queryWalletsByFilter(filter)[0];
  }

  /** The main coins of all cards in use, for notifications. */
  findRegisterableWallets(): RegisterableWalletEntity[] {
    const cardIds = this.#sources.cardRepo.findAllOnboarded().map(({ cardId }) => cardId);
    const filter = { isMainCoin: true, isCustomEvm: false, includeAllAddresses: false };
    return RegisterableWalletEntityMapper.mapFromCardWalletsDTO(
      this.#sources.walletRepo.findCardWalletsByCardIds(cardIds, filter),
    );
  }
}

export const getWalletService = lazy(
  () =>
    new WalletService({
      walletRepo: getWalletRepository(),
      coinPriceRepo: getCoinPriceRepository(),
      cardRepo: getCardRepository(),
      getCoinConfigRepo,
    }),
);
