/** Balances of ADA and tokens, calculated from the addresses' UTXOs. */
import { readTokenDecimals, readTokenName, readTokenSymbol } from '@/coins/foreignToken';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { getTokenItemFromMap } from '@/coins/tokenMap';
import { moveDecimal } from '@/coins/units';
import type { CardanoAssets, CardanoToken } from '@/services/nodes/chainAccess';
import { BigNumber } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import { AdaDataType } from './adaRawData';
import { type AdaUtxoWithMetadata, CardanoAPI, getTxType } from './cardanoApi';

/**
 * An empty `utxos` means an unused address only while `failed` is false. After a failed query the
 * list is empty too.
 */
export interface CardanoAddressUtxos {
  address: string;
  utxos: AdaUtxoWithMetadata[];
  failed: boolean;
}

export interface CardanoTokenAsset extends CardanoToken {
  policyId: string;
  assetName: string;
  tokenName: string | null;
  tokenSymbol: string | null;
  /** Null if unknown: then there is no balance either. */
  decimals: number | null;
}

export interface CardanoAddressAssets extends CardanoAssets {
  tokens: CardanoTokenAsset[];
}

export class CardanoAddressAssetsFetchError extends Error {
  override readonly name = 'CardanoAddressAssetsFetchError';
}

interface Aggregate {
  policyId: string;
  assetName: string;
  decimals: number | null;
  symbol: string | null;
  tokenName: string | null;
  /** In the smallest unit. */
  amounts: Map<string, BigNumber>;
}

/**
 * Changes the map in place, and a key seen for the first time starts from zero.
 */
const addTo = (sums: Map<string, BigNumber>, key: string, amount: string) =>
  sums.set(key, (sums.get(key) ?? new BigNumber(0)).plus(amount));

/**
 * Coins go without `decimals`, as the UTXOs give their value in ADA already, while tokens come in
 * their smallest unit: 2250000 with 6 decimals is 2.25.
 */
const toBalances = (sums: Map<string, BigNumber>, decimals = 0) =>
  [...sums].map(([address, sum]) => ({ address, balance: moveDecimal(sum, -decimals) }));

/** Official token data take precedence over the metadata of the UTXOs. */
function createTokenAggregate(policyId: string, assetName: string): Aggregate {
  const official = getTokenItemFromMap(buildAdaTokenCoinType(policyId + assetName));
  return {
    policyId,
    assetName,
    decimals: Number.isFinite(official?.decimals) ? (official?.decimals ?? null) : null,
    symbol: official?.symbol ?? null,
    tokenName: official?.name ?? null,
    amounts: new Map(),
  };
}

const mapTokenAggregate = ({ amounts, symbol, ...token }: Aggregate): CardanoTokenAsset => ({
  ...token,
  contractAddress: token.policyId + token.assetName,
  tokenSymbol: symbol,
  balances: token.decimals === null ? [] : toBalances(amounts, token.decimals),
});

/**
 * Addresses without UTXOs, and so the failed ones, get no entry in the balances rather than a
 * zero. Callers tell the two apart by `failedAddresses`.
 */
export function mapAddressAssets(results: readonly CardanoAddressUtxos[]): CardanoAddressAssets {
  const coins = new Map<string, BigNumber>();
  const tokens = new Map<string, Aggregate>();
  for (const { address, utxos } of results) {
    for (const { value, tokens: held = [] } of utxos) {
      addTo(coins, address, value);
      for (const { policyId, assetName, amount, decimals, symbol, tokenName } of held) {
        const key = policyId + assetName;
        const known = tokens.get(key) ?? createTokenAggregate(policyId, assetName);
        // The copy made below shares this map, so sums carry on although the aggregate in `tokens`
        // is replaced for each UTXO.
        addTo(known.amounts, address, amount);
        // The first source that knows a value keeps it: the official list, then the UTXOs in their
        // order. With 6 official decimals, a UTXO that says 3 changes nothing. `??` also keeps a
        // known 0, which `||` would drop.
        tokens.set(key, {
          ...known,
          decimals: known.decimals ?? readTokenDecimals(decimals) ?? null,
          symbol: known.symbol ?? (symbol ? readTokenSymbol(symbol) : null),
          tokenName: known.tokenName ?? (tokenName ? readTokenName(tokenName) : null),
        });
      }
    }
  }
  return {
    adaBalances: toBalances(coins),
    tokens: [...tokens.values()].map(mapTokenAggregate),
    failedAddresses: results.filter(({ failed }) => failed).map(({ address }) => address),
  };
}

export class CardanoAssetsService {
  /** Shares running requests, because several screens ask for the same addresses at once. */
  readonly #inFlight = new Map<string, Promise<CardanoAddressAssets>>();

  getAddressAssets(addresses: readonly string[]): Promise<CardanoAddressAssets> {
    // Sorting a copy gives the same addresses one key in whatever order they come, and leaves the
    // caller's array alone.
    const key = JSON.stringify([...addresses].sort());
    const running = this.#inFlight.get(key);
    if (running) return running;
    // Removed on success and on failure alike, so this is no cache: the next call after the end
    // asks the nodes again. The callback runs later than the `set` below, even for a request that
    // ends at once.
    const fetch = this.#fetchAddressAssets(addresses).finally(() => this.#inFlight.delete(key));
    this.#inFlight.set(key, fetch);
    return fetch;
  }

  async #fetchAddressAssets(addresses: readonly string[]): Promise<CardanoAddressAssets> {
    const results = await Promise.all(addresses.map(fetchAddressUtxos));
    // One failed address of two still gives a result with the other's balances. The check of the
    // length is needed because `every` is true for an empty list, which would otherwise throw.
    if (results.length && results.every(({ failed }) => failed))
      throw new CardanoAddressAssetsFetchError(`all ${results.length} address UTxO queries failed`);
    return mapAddressAssets(results);
  }
}

async function fetchAddressUtxos(address: string): Promise<CardanoAddressUtxos> {
  try {
    const query = { fromAddress: address, toAddress: address };
    const utxos = await CardanoAPI.getUnspentUtxoWithAssetMetadata(getTxType(AdaDataType.transfer), query);
    return { address, utxos, failed: false };
  } catch (error) {
    console.log('CardanoAssetsService.fetchAddressUtxos >>> per-address error', address, error);
    // Failures become a result, as a rejection would make `Promise.all` drop what the other
    // addresses gave.
    return { address, utxos: [], failed: true };
  }
}

/**
 * Requests are shared within one instance only, so screens have to get the service from here.
 */
export const getCardanoAssetsService = lazy(() => new CardanoAssetsService());
