import { type CardRepository, getCardRepository } from '@/database/cards/cardRepository';
import { CoinPriceMapper } from '@/database/prices/coinPrice';
import { type CoinPriceRepository, getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import {
  type CustomNetworkRepository,
  getCustomNetworkRepository,
} from '@/database/wallets/customNetworkRepository';
import type { WalletFilter } from '@/database/wallets/walletFilter';
import { getWalletRepository, type WalletRepository } from '@/database/wallets/walletRepository';
import { type CoinConfigRepository, getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import type { Listener, Unsubscribe } from '@/utils/listeners';
import { lazy } from '@/utils/singleton';
import { type RegisterableWalletEntity, RegisterableWalletEntityMapper } from './registerableWallet';
import { type WalletEntity, WalletEntityMapper } from './walletEntity';

interface Sources {
  walletRepo: WalletRepository;
  coinPriceRepo: CoinPriceRepository;
  cardRepo: CardRepository;
  /** Asked for at each read: start-up replaces it once the user's networks are known. */
  getCoinConfigRepo: () => CoinConfigRepository;
  customNetworkRepo: CustomNetworkRepository;
}

/** The stored wallets as everything above the database sees them. */
export class WalletService {
  readonly #sources: Sources;

  constructor(sources: Sources) {
    this.#sources = sources;
  }

  /** One read of wallets and one of prices, however many wallets there are. */
  queryWalletsByFilter(filter: WalletFilter): WalletEntity[] {
    const { walletRepo, coinPriceRepo, getCoinConfigRepo } = this.#sources;
    return WalletEntityMapper.mapFromWalletsDTO(
      walletRepo.queryWalletsByFilter(filter),
      CoinPriceMapper.mapRecordsFromCoinPrices(coinPriceRepo.queryCoinPricesByFilter(filter)),
      getCoinConfigRepo().getCoinMap(),
    );
  }

  findOneByFilter(filter: WalletFilter): WalletEntity | undefined {
    return this.queryWalletsByFilter(filter)[0];
  }

  subscribe = (listener: Listener): Unsubscribe => {
    const { walletRepo, coinPriceRepo, customNetworkRepo } = this.#sources;
    const ends = [walletRepo, coinPriceRepo, customNetworkRepo].map(repo => repo.subscribe(listener));
    return () => {
      for (const end of ends) end();
    };
  };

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
      customNetworkRepo: getCustomNetworkRepository(),
    }),
);
