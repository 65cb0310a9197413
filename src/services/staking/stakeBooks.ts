/** What is stored of a coin: in its balance, and on the list of its stakes. */
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase, includes } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import {
  isLeaving,
  isLocal,
  StakingStatus,
  type UserDelegation,
} from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { SentPayment } from './moneyOnItsWay';
import { isDeposit, selectListed } from './sentPositions';
import { sumStaked } from './stakeAssets';
import { findStakers } from './stakers';

/** Can still be spent while they are staked. */
export const STAYING: readonly CoinType[] = [CoinType.ADA, CoinType.XTZ];
export const staysInBalance = (coinType: CoinType): boolean => includes(STAYING, coinType);

/**
 * What stays in the balance is listed together with it: only what the list has beyond that balance, which is the deposit for
 * staked ADA, is added to today's.
 */
function readBeside(rows: readonly UserDelegation[], listed: string): BigNumber {
  const balances = new Map(rows.map(({ address, extra }) => [address, readDecimal(extra?.balance)]));
  const known = [...balances.values()].filter(balance => balance !== undefined);
  return known.length === balances.size ? BigNumber.sum(0, ...known) : new BigNumber(listed);
}

const isNewStake = (row: UserDelegation): boolean => isLocal(row.status) && isDeposit(row);

/** What counts as staked of a balance that it never leaves. All addresses with ADA share one stake; XTZ have one for each. */
function countInBalance(
  coinType: CoinType,
  addresses: readonly AddressEntity[],
  rows: readonly UserDelegation[],
): BigNumber {
  const held = addresses.map(({ address, balance }) => {
    const isShared = coinType === CoinType.ADA;
    const own = isShared ? rows : rows.filter(row => equalIgnoreCase(row.address, address));
    const listed = selectListed(own);
    const amount = readDecimal(balance) ?? 0;
    const isWhole = own.some(isNewStake) || (isShared && listed.length);
    return isWhole ? amount : BigNumber.min(amount, sumStaked(listed));
  });
  return BigNumber.sum(0, ...held);
}

interface Known {
  balance?: BigNumber;
  /** How much of it counts as staked. */
  inBalance: BigNumber;
  /** What isn't in the balance. */
  staked: BigNumber;
  leaving: string;
  /** The sum of the list, as it is. */
  listed: string;
  /** The IDs on the list. */
  named: (string | undefined)[];
  /** Those of what the other side has, and doesn't count: it has refused it. */
  refused: (string | undefined)[];
}

export function readBooks(cardId: string, coinType: CoinType): Known {
  const wallet = getWalletRepository().findOneByFilter({ cardId, coinType });
  const addresses = wallet?.addresses ?? [];
  const balances = addresses.map(({ balance }) => readDecimal(balance));
  const known = getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [coinType] });
  const rows = selectListed(known);
  const listed = sumStaked(rows);
  const isInBalance = staysInBalance(coinType);
  return {
    ...(balances.some(Boolean) && { balance: BigNumber.sum(0, ...balances.map(balance => balance ?? 0)) }),
    inBalance: isInBalance ? countInBalance(coinType, addresses, known) : new BigNumber(0),
    staked: new BigNumber(listed).minus(isInBalance ? readBeside(rows, listed) : 0),
    leaving: sumStaked(rows.filter(isLeaving)),
    listed,
    named: rows.map(({ id }) => id),
    refused: rows
      .filter(row => row.excludeFromStakedTotal && row.status === StakingStatus.UNCONFIRMED)
      .map(({ id }) => id),
  };
}

const differenceId = (coinType: CoinType): string => `difference/${coinType}`;

/** Until the list has everything, one row without a place on any screen holds what the sum of the list lacks. */
export function writeDifference(
  cardId: string,
  coinType: CoinType,
  amount: BigNumber,
  payments: readonly SentPayment[] = [],
): void {
  const repository = getDelegationRepository();
  const id = differenceId(coinType);
  const rows = repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType] });
  const known = rows.find(row => row.id === id);
  if (amount.eq(known?.amount ?? 0)) return;
  if (amount.isZero()) {
    repository.deleteDelegation(cardId, id);
    return;
  }
  const others = rows.filter(row => row !== known);
  // A coin may have several products, each with a page and a total of its own.
  const isConcerned = ({ validatorAddress }: UserDelegation) =>
    payments.some(({ recipient }) => equalIgnoreCase(recipient, validatorAddress));
  const model = others.find(({ status }) => isLocal(status)) ?? others.find(isConcerned) ?? others[0];
  repository.saveDelegation(cardId, {
    id,
    coinType,
    address: model?.address ?? findStakers(cardId, coinType)[0] ?? '',
    validatorAddress: model?.validatorAddress ?? '',
    validatorName: model?.validatorName ?? '',
    ...(model?.validatorProtocol && { validatorProtocol: model.validatorProtocol }),
    validatorIconUrl: '',
    amount: amount.toFixed(),
    status: StakingStatus.LOCAL_DIFFERENCE,
  });
}

/** What the sum of the list lacks. It says nothing about a balance that isn't known. */
export function findDifference(
  coinType: CoinType,
  { balance, inBalance, listed }: Known,
  staked: BigNumber,
): BigNumber {
  if (staysInBalance(coinType) && !balance) return new BigNumber(0);
  // As long as anything counts as staked, the whole balance of ADA does.
  const held = coinType === CoinType.ADA && balance && staked.gt(0) ? balance : inBalance;
  return held.plus(staked).minus(listed);
}
