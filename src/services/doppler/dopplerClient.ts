/** The partner that pays interest on XRP and RLUSD. */
import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { Config } from '@/platform/config/config';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { amount, decimal, figure, maybe, picture, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';

/** The vaults' names in the partner's URLs. */
export enum DopplerVaultSlug {
  Xrp = 'xrp',
  Rlusd = 'rlusd',
}

/** The tab that a vault's page opens with. */
export enum DopplerVaultTab {
  Deposit = 'deposit',
  Withdraw = 'withdraw',
}

export interface DopplerCoinConfig {
  coinType: CoinType;
  /** The partner's names for the token and its chain. */
  apiToken: string;
  apiChain: string;
  vaultSlug: DopplerVaultSlug;
  /** The symbol of the chain's own coin. */
  cryptoCurrency: string;
  /** Where deposits go. */
  validatorAddress: string;
}

const XRP_LEDGER = {
  apiChain: 'xrpl',
  cryptoCurrency: 'XRP',
  validatorAddress: 'rEPQxsSVER2r4HeVR4APrVCB45K68rqgp2',
};

const CONFIGS: readonly DopplerCoinConfig[] = [
  { ...XRP_LEDGER, coinType: CoinType.XRP, apiToken: 'XRP', vaultSlug: DopplerVaultSlug.Xrp },
  { ...XRP_LEDGER, coinType: CoinType.XRP_RLUSD, apiToken: 'RLUSD', vaultSlug: DopplerVaultSlug.Rlusd },
  {
    coinType: CoinType.ETH_RLUSD,
    apiToken: 'RLUSD',
    apiChain: 'ethereum',
    vaultSlug: DopplerVaultSlug.Rlusd,
    cryptoCurrency: 'ETH',
    validatorAddress: '0xfD5366c739d08018286Dd0c6c0F547Ec72906717',
  },
];

export const DOPPLER_COIN_TYPES = CONFIGS.map(({ coinType }) => coinType);

const findConfig = (coinType: CoinType) => CONFIGS.find(config => equalIgnoreCase(config.coinType, coinType));

export const hasDopplerCoinConfig = (coinType: CoinType): boolean => !!findConfig(coinType);

export function getDopplerCoinConfig(coinType: CoinType): DopplerCoinConfig {
  const config = findConfig(coinType);
  if (!config) throw new Error(`getDopplerCoinConfig: no config found for coinType=${coinType}`);
  return config;
}

const tokenInfo = maybe(v.object({ icon: maybe(picture) }));

const vaultInfo = v.object({
  /** `min` is a fraction: 0.05 is 5 %. */
  apr: maybe(v.object({ enabled: maybe(v.boolean()), min: maybe(figure) })),
  tokenInfo,
});
export type DopplerVaultInfo = Read<typeof vaultInfo>;

/** Some services send "" for a missing amount. */
const coins = v.nullish(v.union([amount, v.literal('')]));

/**
 * Amounts are in coin units. If one is unreadable, the whole response is rejected: otherwise somebody's money would
 * seem to be gone.
 */
const userStakingInfo = v.looseObject({
  depositBalance: v.nullish(
    v.object({
      balance: coins,
      principalBalance: coins,
      yieldBalance: maybe(decimal),
    }),
  ),
  depositAddress: v.nullish(v.string()),
  redemptionList: v.nullish(v.array(v.object({ amount, redemptionTimestamp: maybe(figure) }))),
  /** Returned, and waiting to be claimed. */
  claimableAmount: coins,
  tokenInfo,
});
export type DopplerUserStakingInfo = Read<typeof userStakingInfo>;

export class DopplerApiClient {
  readonly #fetcher: Pick<AxiosFetcher, 'get'>;

  constructor(fetcher: Pick<AxiosFetcher, 'get'>) {
    this.#fetcher = fetcher;
  }

  async getVaultInfo(token: string, chain: string): Promise<DopplerVaultInfo> {
    const answer = await this.#fetcher.get(`/v2/staking-info/token/${token}/chain/${chain}`);
    return readAnswer(vaultInfo, answer, 'DopplerApiClient.getVaultInfo');
  }

  async getUserStakingInfo(token: string, chain: string, address: string): Promise<DopplerUserStakingInfo> {
    const owner = encodeURIComponent(address);
    const path = `/v2/staking-info/token/${token}/chain/${chain}/address/${owner}`;
    return readAnswer(userStakingInfo, await this.#fetcher.get(path), 'DopplerApiClient.getUserStakingInfo');
  }

  /** The page where people deposit into a vault and withdraw from it. */
  getStakingWebViewUrl(
    vaultSlug: DopplerVaultSlug,
    vaultId: string,
    network: string,
    tab?: DopplerVaultTab,
  ): string {
    const page = new URL(`vaults/${vaultSlug}`, Config.getDopplerWebUrl()).href;
    const query = `partner_id=${Config.getDopplerPartnerId()}&vaultId=${vaultId}&network=${network}`;
    return `${page}?${query}${tab ? `&tab=${tab}` : ''}`;
  }
}

export const getDopplerApiClient = lazy(
  () =>
    new DopplerApiClient(
      new AxiosFetcher(Config.getDopplerApiUrl(), { headers: { 'Content-Type': 'application/json' } }),
    ),
);
