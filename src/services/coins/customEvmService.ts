/*
 * Keeps the user's EVM networks in the repository and offers them to services and React
 * components. The app uses numeric chain IDs and the repository prefixed ones, so each write and
 * read passes through one of the two mappers. The hooks all start from one map, keyed by coin type
 * and refreshed through the repository's subscription, and pick or derive their values from it.
 */
import { useMemo } from 'react';
import {
  getCustomEvmCoinTypeByChainId,
  getMainCoin,
  isCustomEvm,
  parseCustomEvmChainId,
} from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import {
  type CustomNetwork,
  type CustomNetworkRepository,
  getCustomNetworkRepository,
} from '@/database/wallets/customNetworkRepository';
import type { CustomEvm } from '@/state/customEvm';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Listener, Unsubscribe } from '@/utils/listeners';
import { lazy } from '@/utils/singleton';

/** Chain IDs are stored in CAIP-2 form, so that networks of other kinds can be added later. */
export const EIP155_PREFIX = 'eip155:';

/**
 * For example, 5001 becomes "eip155:5001".
 */
export const toEip155ChainId = (chainId: number): string => EIP155_PREFIX + chainId;

/**
 * A missing explorer is null in a stored record but undefined in the app. The two mappers
 * translate it in both directions.
 */
export const CustomNetworkMapper = {
  fromCustomEvm: ({ chainId, name, symbol, rpcUrl, explorerUrl }: CustomEvm): CustomNetwork => ({
    chainId: toEip155ChainId(chainId),
    name,
    symbol,
    rpcUrl,
    explorerUrl: explorerUrl ?? null,
  }),
};

export const CustomEvmMapper = {
  // Cuts the prefix off by its length without looking at it: "eip155:5001" gives 5001. The record
  // must therefore be of this kind, which `getCustomEvms` ensures by filtering first.
  fromCustomNetwork: ({ chainId, name, symbol, rpcUrl, explorerUrl }: CustomNetwork): CustomEvm => ({
    chainId: Number(chainId.slice(EIP155_PREFIX.length)),
    name,
    symbol,
    rpcUrl,
    explorerUrl: explorerUrl ?? undefined,
  }),
};

/** The EVM networks that the user added. */
export class CustomEvmService {
  readonly #networks: CustomNetworkRepository;

  constructor({ customNetworkRepo }: { customNetworkRepo: CustomNetworkRepository }) {
    this.#networks = customNetworkRepo;
  }

  /**
   * An arrow function, so it keeps its `this` when it is handed over as a plain function.
   */
  subscribe = (listener: Listener): Unsubscribe => this.#networks.subscribe(listener);

  createOrUpdate(customEvm: CustomEvm): void {
    this.#networks.createOrUpdate(CustomNetworkMapper.fromCustomEvm(customEvm));
  }

  createMultiple(customEvms: CustomEvm[]): void {
    this.#networks.createMultiple(customEvms.map(CustomNetworkMapper.fromCustomEvm));
  }

  /** The network of a coin or token. Undefined for official chains and deleted networks. */
  getCustomEvm(coinType: CoinType): CustomEvm | undefined {
    if (!isCustomEvm(coinType)) return undefined;
    // A token leads to its network: "CustomEvm=5001:0xabc" is looked up as "eip155:5001".
    const network = this.#networks.findOneByChainId(toEip155ChainId(parseCustomEvmChainId(coinType)));
    return network && CustomEvmMapper.fromCustomNetwork(network);
  }

  getCustomEvms(): CustomEvm[] {
    return this.#networks
      .findAll()
      .filter(({ chainId }) => chainId.startsWith(EIP155_PREFIX))
      .map(CustomEvmMapper.fromCustomNetwork);
  }

  getCustomEvmsVersion = (): number => this.#networks.getWriteVersion();

  getCustomEvmMap = (): Record<CoinType, CustomEvm> =>
    Object.fromEntries(
      this.getCustomEvms().map(customEvm => [getCustomEvmCoinTypeByChainId(customEvm.chainId), customEvm]),
    );

  delete(chainIds: number[]): void {
    this.#networks.delete(chainIds.map(toEip155ChainId));
  }

  /**
   * Goes through `getCustomEvms`, so stored networks with another prefix stay.
   */
  deleteAll(): void {
    this.delete(this.getCustomEvms().map(({ chainId }) => chainId));
  }
}

export const getCustomEvmService = lazy(
  () => new CustomEvmService({ customNetworkRepo: getCustomNetworkRepository() }),
);

/**
 * Defined once outside the hooks, so each render passes the same functions. They ask for the
 * service when called, so importing this module doesn't create it.
 */
const readMap = () => getCustomEvmService().getCustomEvmMap();
const subscribe = (listener: Listener) => getCustomEvmService().subscribe(listener);

/**
 * `getCustomEvmMap` builds a new object at each call. The lists below stay the same only because
 * `useSubscribedValue` returns the same map between changes.
 */
const useCustomEvmMap = () => useSubscribedValue(readMap, subscribe);

/** A list derived from the networks. It stays the same object until a network changes. */
function useCustomEvmList<T>(toList: (customEvms: Record<CoinType, CustomEvm>) => T[]): T[] {
  const customEvms = useCustomEvmMap();
  // `toList` is a dependency, so callers must pass a function that outlives the render. An inline
  // arrow function would make a new list each time.
  return useMemo(() => toList(customEvms), [customEvms, toList]);
}

const toChainIds = (customEvms: Record<CoinType, CustomEvm>) =>
  Object.values(customEvms).map(({ chainId }) => chainId);

/**
 * The type argument is gone at run time: what is passed is `Object.values` itself, the same
 * function at each render.
 */
export const useCustomEvms = (): CustomEvm[] => useCustomEvmList(Object.values<CustomEvm>);
export const useCustomEvmCoinTypes = (): CoinType[] => useCustomEvmList(Object.keys);
/** For components that check chain IDs against the user's networks. */
export const useCustomEvmChainIds = (): number[] => useCustomEvmList(toChainIds);

/**
 * The map has one key for each network, so a token is first reduced to its main coin. An empty
 * coin type gives undefined without being parsed.
 */
export function useCustomEvm(coinType: CoinType): CustomEvm | undefined {
  const customEvms = useCustomEvmMap();
  return coinType ? customEvms[getMainCoin(coinType)] : undefined;
}
