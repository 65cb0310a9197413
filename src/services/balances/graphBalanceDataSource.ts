/*
 * Answers a balance query for many coins with a single backend request. Each input is first turned
 * into a backend asset on its own, so that one whose mapping fails gets an error output and drops
 * out of the request. The rest go to `#ask`, which pairs the reply with them by position and turns
 * a failed request into an error output for each of them. At the end both groups are put back into
 * the order of the caller's inputs.
 */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { mapAssetWithAddresses } from '@/services/backend/assets';
import { type Asset, getBalances } from '@/services/backend/walletQueries';
import { readForeignAmount } from '@/utils/amounts';
import {
  type BalanceDataSource,
  BalanceDataSourceMapper,
  type BalanceInput,
  type BalanceOutput,
  BalanceOutputMapper,
  type BalanceQuery,
} from './balanceMappers';

type WalletReply = Awaited<ReturnType<typeof getBalances>>;

export const GraphBalanceDataSourceMapper = {
  normalizeBalance: readForeignAmount,

  mapQueryArguments: (inputs: BalanceInput[]) =>
    Promise.all(inputs.map(({ coinType, addresses }) => mapAssetWithAddresses(coinType, addresses))),

  /** Matched by position: the backend may have been queried with other addresses than the caller's. */
  mapBalanceOutputs: (inputs: BalanceInput[], wallets: WalletReply): BalanceOutput[] =>
    inputs.map(({ coinType, addresses }, position) => {
      // A wallet or entry that the reply lacks leaves the balance undefined; the coin still gets
      // an output.
      const infoList = wallets[position]?.infoList;
      const items = addresses.map((address, index) => ({ address, balance: infoList?.[index]?.balance }));
      return BalanceDataSourceMapper.mapBalanceOutput(coinType, items);
    }),

  mapErrorBalanceOutputs: (inputs: BalanceInput[], error: unknown): BalanceOutput[] =>
    inputs.map(input => BalanceOutputMapper.mapErrorBalanceOutput(input, error)),
};

/** The maker's backend, with one request for all coins. */
export class GraphBalanceDataSource implements BalanceDataSource {
  async getBalances({ inputs, isInternalAddress = true }: BalanceQuery): Promise<BalanceOutput[]> {
    // A token whose account address can't be found fails alone; the others still get their balances.
    const failed = new Map<BalanceInput, BalanceOutput>();
    const findAssets = (input: BalanceInput) =>
      GraphBalanceDataSourceMapper.mapQueryArguments([input]).catch((error: unknown) => {
        // Caught here, so that `Promise.all` below doesn't reject. The empty list vanishes in
        // `flat()`, which keeps `assets` in step with `asked`.
        failed.set(input, BalanceOutputMapper.mapErrorBalanceOutput(input, error));
        return [];
      });
    const assets = (await Promise.all(inputs.map(findAssets))).flat();
    const asked = inputs.filter(input => !failed.has(input));
    const answers = await this.#ask(asked, assets, isInternalAddress);
    // With inputs A, B, C and B failed, `asked` is [A, C], so C takes `answers[1]` while B takes
    // its own error.
    return inputs.flatMap(input => failed.get(input) ?? answers[asked.indexOf(input)] ?? []);
  }

  async #ask(inputs: BalanceInput[], assets: Asset[], isInternalAddress: boolean): Promise<BalanceOutput[]> {
    if (!inputs.length) return [];
    try {
      const wallets = await getBalances(assets, isInternalAddress);
      // Pairing is by position, so with a wrong count a balance could land on another coin.
      if (wallets.length !== inputs.length) {
        throw new Error(
          `GraphBalanceDataSource >>> Coin balance results count mismatch: Expected ${inputs.length}, but got ${wallets.length}.`,
        );
      }
      return GraphBalanceDataSourceMapper.mapBalanceOutputs(inputs, wallets);
    } catch (error) {
      SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'getBalances' });
      return GraphBalanceDataSourceMapper.mapErrorBalanceOutputs(inputs, error);
    }
  }
}
