/**
 * Staking moves coins out of a balance, and unstaking moves them back. When one of the two amounts changes, the other
 * is fetched too, and both are stored together, so that a total never counts coins twice or misses them.
 */
import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { StakingSupport } from '@/coins/featureCoins';
import { equalIgnoreCase, includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { Config } from '@/platform/config/config';
import { toBalanceInput } from '@/services/balances/balanceMappers';
import { FetcherError } from '@/services/http/axiosFetcher';
import type { DelegationRequest } from '@/services/staking/dataSources';
import { clarifySent } from '@/services/staking/sentMoney';
import { selectListed } from '@/services/staking/sentPositions';
import { sumStaked } from '@/services/staking/stakeAssets';
import { type FreshPositions, getStakeService } from '@/services/staking/stakeService';
import { UiStakingCoinTypesChooser } from '@/services/staking/stakingHooks';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { delay } from '@/utils/delay';
import { polling } from '@/utils/polling';
import { MINUTE, SECOND } from '@/utils/time';
import { askedStakes } from './askedStakes';
import { askBalances } from './freshBalances';

interface HeldCoin {
  coinType: CoinType;
  addresses: readonly { address: string }[];
}

/** Staked Bitcoin belongs to the wallet's Ethereum addresses, if it has any. */
function requestsOf(wallets: readonly HeldCoin[], supported: readonly CoinType[]): DelegationRequest[] {
  const requests = wallets
    .filter(({ coinType }) => includes(supported, coinType) && !equalIgnoreCase(coinType, CoinType.BTC86))
    .map(toBalanceInput);
  const ether = requests.find(({ coinType }) => coinType === CoinType.ETH);
  if (!ether?.addresses.length || !supported.includes(CoinType.BTC86)) return requests;
  return [...requests, { coinType: CoinType.BTC86, addresses: ether.addresses }];
}

/**
 * Coins that were removed from the wallet's list can still be staked: as long as `stored` has positions of them, they are
 * asked for, too.
 */
export function toDelegationRequests(
  wallets: readonly HeldCoin[],
  supported: readonly CoinType[],
  stored: readonly Pick<UserDelegation, 'coinType' | 'address'>[],
): DelegationRequest[] {
  const requests = requestsOf(wallets, supported);
  const asked = requests.map(({ coinType }) => coinType);
  const left = stored.filter(({ coinType }) => includes(supported, coinType) && !includes(asked, coinType));
  const coinTypes = [...new Set(left.map(({ coinType }) => coinType))];
  return [
    ...requests,
    ...coinTypes.map(coinType => ({
      coinType,
      addresses: [...new Set(left.filter(row => row.coinType === coinType).map(({ address }) => address))],
    })),
  ];
}

/** Staking changes balances on the same network. For Bitcoin, the LBTC is on Ethereum. */
const isBeside = (staked: CoinType, coinType: CoinType): boolean =>
  staked === CoinType.BTC86
    ? isBtcCoin(coinType) || getMainCoin(coinType) === CoinType.ETH
    : getMainCoin(coinType) === getMainCoin(staked);

/** What a wallet can stake. */
const readSupported = (cardId: string): CoinType[] =>
  UiStakingCoinTypesChooser.mapUserStakingInfoListCoinTypesFromWalletMode(
    getQDFlowTypeByCardId(cardId),
    Config.isTestingEnabled(),
  );

const readWallets = (cardId: string) =>
  getWalletRepository().queryWalletsByFilter({ cardId, includeAllAddresses: false });

/**
 * A new stake is only stored together with the balance that it came from, because both count in one total. Returns the
 * coins whose balance couldn't be fetched.
 */
async function storeWithBalances(cardId: string, stakes: FreshPositions): Promise<CoinType[]> {
  const inputs = (stakes.moved.length ? readWallets(cardId) : [])
    .filter(({ coinType }) => stakes.moved.some(staked => isBeside(staked, coinType)))
    .map(toBalanceInput);
  const balances = inputs.length ? await askBalances(cardId, inputs) : undefined;
  const waiting = stakes.moved.filter(coinType => balances?.unknown.includes(coinType));
  stakes.store(waiting);
  balances?.store();
  return waiting;
}

/** How long balances wait for staked amounts, to be stored together with them. */
const LONGEST_WAIT = 5 * SECOND;

export interface StakesBeside {
  stakes?: FreshPositions;
  /** In place of an answer that takes too long: ends when it is stored, or has failed. */
  late?: Promise<unknown>;
}

/** Fetches a wallet's staked amounts for coins whose balance has changed. */
export async function askStakesBeside(cardId: string, moved: readonly CoinType[]): Promise<StakesBeside> {
  const wallets = readWallets(cardId);
  const delegationRequests = requestsOf(wallets, readSupported(cardId)).filter(({ coinType }) =>
    moved.some(other => isBeside(coinType, other)),
  );
  const asked = wallets.filter(({ coinType }) => moved.includes(coinType)).map(toBalanceInput);
  const answer = getStakeService()
    .askDelegationList(cardId, { delegationRequests })
    .then(stakes => {
      // Also if the answer comes late: until it is stored, these coins are asked for with each refresh.
      const store = (except?: readonly CoinType[]) => {
        // An erased wallet has no coins.
        if (!readWallets(cardId).length) return;
        stakes.store(except);
        const missing = [...stakes.unknown, ...(except ?? [])];
        askedStakes.add(
          cardId,
          asked.filter(({ coinType }) => !missing.includes(coinType)),
        );
      };
      return { ...stakes, store };
    });
  const stakes = await Promise.race([answer, delay(LONGEST_WAIT)]);
  if (stakes) return { stakes };
  const late = answer
    .then(answered => storeWithBalances(cardId, answered))
    .catch(error => console.warn('askStakesBeside >>> nobody could say what is staked', error));
  return { late };
}

/** Those of a coin's addresses that have something staked. Throws if that can't be said. */
export async function findStakedAddresses(
  cardId: string,
  { coinType, addresses }: DelegationRequest,
): Promise<string[]> {
  const supported = readSupported(cardId);
  const held = { coinType, addresses: addresses.map(address => ({ address })) };
  // What stays in the balance is found there, and may be listed at all addresses of an account.
  const delegationRequests = includes(StakingSupport.BALANCE_STAKING_OVERLAP, coinType)
    ? []
    : requestsOf([held], supported);
  const { delegations } = await getStakeService().askDelegationList(cardId, {
    delegationRequests,
    shouldThrowError: true,
  });
  return addresses.filter(
    address => Number(sumStaked(delegations.filter(row => row.address === address))) > 0,
  );
}

interface StakeQuestion {
  delegationRequests: DelegationRequest[];
  shouldThrowError?: boolean;
}

/**
 * Fetches staked amounts and stores them for the screens. A silent partner holds up no others. Returns the coins whose old
 * amount stays.
 */
export async function refreshStakes(
  cardId: string,
  { delegationRequests, shouldThrowError }: StakeQuestion,
): Promise<CoinType[]> {
  const lists = getStakeService().split(delegationRequests);
  const old = await Promise.all(
    lists.map(list => refreshList(cardId, { delegationRequests: list, shouldThrowError })),
  );
  return old.flat();
}

/** Fetches the stakes of these coins, also of those that were removed from the wallet's list. */
export async function refreshStakesOf(cardId: string, rows: readonly UserDelegation[]): Promise<void> {
  const isMeant = (one: { coinType: CoinType }) => rows.some(({ coinType }) => coinType === one.coinType);
  const requests = toDelegationRequests(readWallets(cardId), readSupported(cardId), rows);
  await refreshStakes(cardId, { delegationRequests: requests.filter(isMeant) });
}

async function refreshList(cardId: string, question: StakeQuestion): Promise<CoinType[]> {
  const [stakes] = await Promise.all([
    getStakeService().askDelegationList(cardId, question),
    clarifySent(cardId),
  ]);
  const waiting = await storeWithBalances(cardId, stakes);
  const { unknown } = stakes;
  if (waiting.length && question.shouldThrowError) throw new FetcherError(`No balance of ${waiting} came.`);
  if (unknown.length && question.shouldThrowError)
    throw new FetcherError(`Not all positions of ${unknown} came.`);
  return [...unknown, ...waiting];
}

/** Changes with what is staked. What was only noted here is no answer. */
export function readStaked(cardId: string, { coinType, addresses }: DelegationRequest): string {
  const filter = { cardId, coinTypes: [coinType], addresses };
  return JSON.stringify(selectListed(getDelegationRepository().queryDelegationsByFilter(filter)));
}

/**
 * Polls after a transaction, so that nobody has to refresh by hand until the network has processed it.
 *
 * @param before `readStaked` from before the transaction
 */
export async function followStake(
  cardId: string,
  request: DelegationRequest,
  before = readStaked(cardId, request),
): Promise<void> {
  // A wallet that was removed has no coins.
  const isOver = () => !readWallets(cardId).length || readStaked(cardId, request) !== before;
  try {
    await polling(async () => isOver() || refreshStakes(cardId, { delegationRequests: [request] }), isOver, {
      interval: 3 * SECOND,
      timeout: 2 * MINUTE,
    });
  } catch (error) {
    console.warn('followStake >>> nothing has changed', error);
  }
}
