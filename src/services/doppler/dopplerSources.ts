/*
 * Turns replies of the Doppler API into the app's staking records: one class lists the vaults as
 * offers, the other lists what addresses have deposited. Both look up a coin's config, ask the
 * client they were given and pass the reply to a mapper that makes no requests itself. They treat
 * failures differently: an offer that can't be loaded is dropped with a warning, while a failed
 * list of positions is either thrown or returned without positions, as the caller chooses. Without
 * a web address no validator is offered, and without an API address the stored positions are
 * returned.
 */
import type { CoinType } from '@/coins/coinType.table';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { Config } from '@/platform/config/config';
import { TokenUtils } from '@/services/coins/tokenUtils';
import type {
  DelegationDataSource,
  DelegationListOutput,
  DelegationQuestion,
  DelegationRequest,
  StakeDataSource,
} from '@/services/staking/dataSources';
import { ProviderName } from '@/services/staking/providers';
import { selectListed } from '@/services/staking/sentPositions';
import { readStoredPositions } from '@/services/staking/storedPositions';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import {
  type DopplerApiClient,
  type DopplerCoinConfig,
  type DopplerUserStakingInfo,
  type DopplerVaultInfo,
  getDopplerCoinConfig,
  hasDopplerCoinConfig,
} from './dopplerClient';

/**
 * Shown with the offer as it stands here: the vault's reply has no say in it.
 */
export const LOCKED_DAYS = 8;

/**
 * An empty vault is valid input: it gives a yield of "0" and a null icon.
 */
export function mapDopplerVaultToCoinStakingInfo(
  { apr, tokenInfo }: DopplerVaultInfo,
  { coinType, cryptoCurrency, validatorAddress }: DopplerCoinConfig,
): CoinStakingInfo {
  // The rate comes as a fraction and is shown in percent: a min of 0.05 becomes "5". A rate that
  // is missing or not enabled gives "0", and so does an enabled one without min.
  const estAPY = apr?.enabled ? String(Number(apr.min ?? 0) * 100) : '0';
  // Without a contract address, the tokenId key is left out of the result altogether, rather than
  // set to undefined.
  const tokenId = TokenUtils.getTokenInfo(coinType)?.contractAddress;
  return {
    coinType,
    cryptoCurrency,
    ...(tokenId && { tokenId }),
    stakeRule: { entryAmount: '0' },
    validators: [
      {
        name: ProviderName.Doppler,
        address: [validatorAddress],
        estAPY,
        lockedDays: LOCKED_DAYS,
        iconUrl: tokenInfo?.icon ?? null,
        supportStake: true,
        minReceivedRatio: null,
      },
    ],
    maxEstAPY: estAPY,
  };
}

/**
 * An amount that can't be read counts as not positive, just like zero, so it makes no row.
 */
const isPositive = (amount: string | null | undefined): boolean => !!readDecimal(amount)?.gt(0);

/** Earning amounts first, then those being returned, then those that can be claimed. */
export function mapDopplerUserInfoToDelegation(
  info: DopplerUserStakingInfo,
  coinType: CoinType,
  address: string,
  config: DopplerCoinConfig,
): { coinType: CoinType; delegations: UserDelegation[] } {
  const { depositBalance } = info;
  const redemptionList = info.redemptionList ?? [];
  const claimableAmount = info.claimableAmount || '0';
  const site = Config.getDopplerWebUrl();
  // The address is checked first because the URL constructor throws on an empty base.
  const logo = site && new URL('favicon.ico', site).href;
  // The fields that all rows share. Each row also carries the service's whole reply in extra, so
  // the details stay available whatever the row's status is.
  const row = {
    coinType,
    address,
    validatorAddress: info.depositAddress || config.validatorAddress,
    validatorName: ProviderName.Doppler,
    validatorIconUrl: logo,
    extra: { ...info },
  };
  // Each redemption gets its own row with its own expiry. The list starts with these, so that
  // unshift and push below can put the other two kinds around them.
  const delegations: UserDelegation[] = redemptionList.map(({ amount, redemptionTimestamp }) => ({
    ...row,
    validatorIconUrl: info.tokenInfo?.icon ?? logo,
    amount,
    status: StakingStatus.UNBONDING,
    expiration: redemptionTimestamp,
  }));
  // The total decides whether there is a row, but the row shows its parts: a balance of 10.5 with
  // a principal of 10 and a yield of 0.5 gives the amount "10" and the reward "0.5". A yield of
  // zero leaves the reward out.
  if (isPositive(depositBalance?.balance)) {
    const amount = depositBalance?.principalBalance || '0';
    const reward = depositBalance?.yieldBalance || '0';
    const status = StakingStatus.CONFIRMED;
    delegations.unshift({ ...row, amount, status, ...(isPositive(reward) && { reward }) });
  }
  if (isPositive(claimableAmount))
    delegations.push({ ...row, amount: claimableAmount, status: StakingStatus.CLAIMABLE });
  return { coinType, delegations };
}

export class StakeDopplerDataSource implements StakeDataSource {
  readonly #client: DopplerApiClient;

  constructor(client: DopplerApiClient) {
    this.#client = client;
  }

  /**
   * Each coin gives a list of one offer or none, and flat() joins them in the order of coinTypes.
   * Coins without a config are filtered out before their config is read.
   */
  async fetchCoinListNoThrow(coinTypes: CoinType[]): Promise<CoinStakingInfo[]> {
    const offers = await Promise.all(
      coinTypes.filter(hasDopplerCoinConfig).map(async coinType => {
        const config = getDopplerCoinConfig(coinType);
        // Deposits are made on the partner's own page.
        if (!Config.getDopplerWebUrl())
          return [{ ...mapDopplerVaultToCoinStakingInfo({}, config), validators: [] }];
        // Caught for each coin, since a single rejection would make Promise.all lose the offers of
        // all the others.
        try {
          const vault = await this.#client.getVaultInfo(config.apiToken, config.apiChain);
          return [mapDopplerVaultToCoinStakingInfo(vault, config)];
        } catch (error) {
          console.warn(`StakeDopplerDataSource ${coinType} error:`, error);
          return [];
        }
      }),
    );
    return offers.flat();
  }
}

export class DelegationDopplerDataSource implements DelegationDataSource {
  readonly #client: DopplerApiClient;

  constructor(client: DopplerApiClient) {
    this.#client = client;
  }

  /**
   * Waits for all coins, then answers in the order of the requests. A failed coin is returned
   * without the delegations key, which differs from an empty list: the positions are unknown, not
   * gone. With shouldThrowError, the first failure in that order is thrown, even if other coins
   * succeeded.
   */
  async fetchDelegationList({
    cardId,
    delegationRequests,
    shouldThrowError,
  }: DelegationQuestion): Promise<DelegationListOutput[]> {
    const settled = await Promise.allSettled(
      delegationRequests.map(request => this.#fetchOne(cardId, request)),
    );
    return delegationRequests.map(({ coinType }, position) => {
      // allSettled keeps the order of its input, so the position pairs a result with its request.
      const result = settled[position];
      if (result?.status === 'fulfilled') return result.value;
      console.warn(`DelegationDopplerDataSource.fetchDelegationList error for ${coinType}: `, result?.reason);
      if (shouldThrowError) throw result?.reason;
      return { coinType };
    });
  }

  /** If one address fails, the whole request fails: with half of the positions, the others would seem to be gone. */
  async #fetchOne(cardId: string, { coinType, addresses }: DelegationRequest): Promise<DelegationListOutput> {
    // A build without the partner has nobody to ask: what is known stays.
    if (!Config.getDopplerApiUrl())
      return {
        coinType,
        delegations: selectListed(
          addresses.flatMap(address => readStoredPositions(cardId, coinType, address)),
        ),
      };
    const config = getDopplerCoinConfig(coinType);
    const lists = await Promise.all(
      addresses.map(async address => {
        const info = await this.#client.getUserStakingInfo(config.apiToken, config.apiChain, address);
        return mapDopplerUserInfoToDelegation(info, coinType, address, config).delegations;
      }),
    );
    return { coinType, delegations: lists.flat() };
  }
}
