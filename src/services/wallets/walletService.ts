import { type CardRepository, getCardRepository } from '@/database/cards/cardRepository';
import { CoinPriceMapper } from '@/database/prices/coinPrice';
import { type CoinPriceRepository, getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import type { WalletFilter } from '@/database/wallets/walletFilter';
import { getWalletRepository, type WalletRepository } from '@/database/wallets/walletRepository';
import { type CoinConfigRepository, getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { lazy } from '@/utils/singleton';
import { type RegisterableWalletEntity, RegisterableWalletEntityMapper } from './registerableWallet';
import { type WalletEntity, WalletEntityMapper } from './walletEntity';

interface Sources {
  walletRepo: WalletRepository;
  coinPriceRepo: CoinPriceRepository;
  cardRepo: CardRepository;
  /** Asked for at each read: start-up replaces it once the user's networks are known. */
  getCoinConfigRepo: () => CoinConfigRepository;
}

/** The stored wallets as everything above the database sees them. */
export class WalletService {
  readonly #sources: Sources;

  constructor(sources: Sources) {
    this.#sources = sources;
  }

  /** One read of wallets and one of prices, however many wallets there are. Who has read them before gives them. */
  queryWalletsByFilter(
    filter: WalletFilter,
    wallets = this.#sources.walletRepo.queryWalletsByFilter(filter),
    prices = this.#sources.coinPriceRepo.queryCoinPricesByFilter(filter),
  ): WalletEntity[] {
    return WalletEntityMapper.mapFromWalletsDTO(
      wallets,
      CoinPriceMapper.mapRecordsFromCoinPrices(prices),
      this.#sources.getCoinConfigRepo().getCoinMap(),
    );
  }

  findOneByFilter(filter: WalletFilter): WalletEntity | undefined {
    return this.queryWalletsByFilter(filter)[0];
  }

  /** What the notification service may be told of: the main coins of every card in use. */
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
