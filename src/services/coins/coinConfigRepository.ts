import { COIN_MAP, type CoinConfig, type CoinConfigMap } from '@/coins/coinConfig';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CoinMapper } from '@/coins/customEvm';
import type { CustomEvm } from '@/state/customEvm';
import type { Subscribe } from '@/utils/listeners';

/** The networks that the user added. */
export interface CustomEvms {
  subscribe: Subscribe;
  /** Changes with every write, and only then. */
  getCustomEvmsVersion(): number;
  /** By coin type, in stored order. */
  getCustomEvmMap(): Readonly<Record<CoinType, CustomEvm>>;
}

export class OfficialCoinDataSource {
  getCoinMap(): CoinConfigMap {
    return COIN_MAP;
  }
}

export class CustomCoinDataSource {
  readonly #customEvms: CustomEvms;
  #cached?: { version: number; coinMap: CoinConfigMap };

  constructor(customEvms: CustomEvms) {
    this.#customEvms = customEvms;
  }

  /** The same object until a network changes. */
  getCoinMap(): CoinConfigMap {
    const version = this.#customEvms.getCustomEvmsVersion();
    if (this.#cached?.version !== version) this.#cached = { version, coinMap: this.buildCoinMap() };
    return this.#cached.coinMap;
  }

  buildCoinMap(): CoinConfigMap {
    return Object.fromEntries(
      Object.values(this.#customEvms.getCustomEvmMap())
        .map(CoinMapper.mapFromCustomEvm)
        .map(coin => [coin.coinType, coin]),
    );
  }
}

interface CoinDataSource {
  getCoinMap(): CoinConfigMap;
}

/** All coins that the app knows: official ones and the user's networks. */
export class CoinConfigRepository {
  readonly #custom: CoinDataSource;
  readonly #official: CoinDataSource;
  #cached?: { official: CoinConfigMap; custom: CoinConfigMap; merged: CoinConfigMap };

  constructor(customCoinDataSource: CoinDataSource, officialCoinDataSource: CoinDataSource) {
    this.#custom = customCoinDataSource;
    this.#official = officialCoinDataSource;
  }

  /** Returns the same object until a source changes, so that screens can compare by identity. */
  getCoinMap(): CoinConfigMap {
    const official = this.#official.getCoinMap();
    const custom = this.#custom.getCoinMap();
    if (this.#cached?.official !== official || this.#cached.custom !== custom) {
      this.#cached = { official, custom, merged: { ...official, ...custom } };
    }
    return this.#cached.merged;
  }

  /** The configuration of the coin's chain. */
  getCoin(coinType: CoinType): CoinConfig | undefined {
    return this.getCoinMap()[getMainCoin(coinType)];
  }
}

let customEvms: CustomEvms = {
  subscribe: () => () => {},
  getCustomEvmsVersion: () => 0,
  getCustomEvmMap: () => ({}),
};
let repository: CoinConfigRepository | undefined;

/** Called at start-up. Until then, there are only the official coins. */
export function provideCustomEvms(provided: CustomEvms): void {
  customEvms = provided;
  resetCoinConfigRepo();
}

export const getCustomEvms = (): CustomEvms => customEvms;

export function getCoinConfigRepo(): CoinConfigRepository {
  repository ??= new CoinConfigRepository(new CustomCoinDataSource(customEvms), new OfficialCoinDataSource());
  return repository;
}

/** False for coins of a network that the user has removed. They are hidden until it is added again. */
export const hasNetwork = (coinType: CoinType): boolean =>
  !isCustomEvm(coinType) || !!getCoinConfigRepo().getCoin(coinType);

function resetCoinConfigRepo(): void {
  repository = undefined;
}
