/*
 * Answers balance queries for ADA and its tokens from a single lookup of the addresses' assets.
 * The answer is indexed by coin type and address, then read back in the order of the inputs. A
 * query that names a wallet also passes the tokens found to discovery. If the lookup rejects, the
 * error is reported and each input comes back as failed.
 */
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { CardanoAssets, ChainAccess } from '@/services/nodes/chainAccess';
import {
  type BalanceDataSource,
  BalanceDataSourceMapper,
  type BalanceInput,
  type BalanceOutput,
  BalanceOutputMapper,
  type BalanceQuery,
} from './balanceMappers';

/**
 * Cardano and its tokens, computed from the unspent outputs. At the wallet's own addresses, that also finds tokens that the
 * user hasn't added.
 */
export class AdaBalanceDataSource implements BalanceDataSource {
  readonly #cardano: NonNullable<ChainAccess['cardano']>;

  constructor(cardano: NonNullable<ChainAccess['cardano']>) {
    this.#cardano = cardano;
  }

  async getBalances({ inputs, cardId }: BalanceQuery): Promise<BalanceOutput[]> {
    if (!inputs.length) return [];
    try {
      // ADA and its tokens often share addresses, so duplicates are dropped before asking.
      const assets = await this.#cardano.getAddressAssets([
        ...new Set(inputs.flatMap(({ addresses }) => addresses)),
      ]);
      // Not awaited, so the balances don't wait for it.
      if (cardId) void this.#cardano.discover(cardId, assets.tokens);
      return mapOutputs(inputs, assets);
    } catch (error) {
      SentryWrapper.reportError(error, {
        domain: SentryDomain.APICall,
        caller: 'AdaBalanceDataSource.getBalances',
      });
      return inputs.map(input => BalanceOutputMapper.mapErrorBalanceOutput(input, error));
    }
  }
}

/** A failed address has no balance. On all others, a coin that isn't listed has the balance 0. */
function mapOutputs(inputs: BalanceInput[], { adaBalances, tokens, failedAddresses }: CardanoAssets) {
  const byAddress = (balances: { address: string; balance: string }[]) =>
    new Map(balances.map(({ address, balance }) => [address, balance]));
  // Keys are in lower case here and in the lookup below, so a coin type written in another case
  // still finds its balances.
  const byCoinType = new Map([
    [CoinType.ADA.toLowerCase(), byAddress(adaBalances)],
    ...tokens.map(({ contractAddress, balances }): [string, Map<string, string>] => [
      buildAdaTokenCoinType(contractAddress).toLowerCase(),
      byAddress(balances),
    ]),
  ]);
  return inputs.map(({ coinType, addresses }) => {
    const known = byCoinType.get(coinType.toLowerCase());
    // Failure is checked first: '0' would make an unread address look empty.
    const items = addresses.map(address => ({
      address,
      balance: failedAddresses.includes(address) ? undefined : (known?.get(address) ?? '0'),
    }));
    return BalanceDataSourceMapper.mapBalanceOutput(coinType, items);
  });
}
