import * as v from 'valibot';
import { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { amount, decimal, figure, id, maybe, type Read } from '@/utils/schema';
import { isSameText } from '@/utils/texts';
import { GAUNTLET_CONTRACTS } from './gauntletContracts.table';
import { ProviderName } from './providers';

/** Some services send "" for a missing amount. */
const coins = v.nullish(v.union([amount, v.literal('')]));
const text = v.nullish(v.string());

const bonding = v.object({ amount: coins });
export type ApiBonding = Read<typeof bonding>;

const delegation = v.object({
  stakeAccount: text,
  validator: text,
  amount: coins,
  reward: maybe(decimal),
  status: text,
  sourceTxs: v.nullish(v.array(v.object({ txId: v.string(), amount: coins, blockTimestamp: maybe(figure) }))),
});
export type ApiDelegation = Read<typeof delegation>;

const unbonding = v.object({
  stakeAccount: text,
  validator: text,
  amount: coins,
  balance: coins,
  expiration: v.nullish(v.union([v.string(), v.number()])),
  status: text,
  txType: text,
  txId: text,
});
export type ApiUnbonding = Read<typeof unbonding>;

/**
 * The positions of one address. If one is unreadable, the whole response is rejected: otherwise it would seem to be
 * gone.
 */
export const apiAddressStaking = v.object({
  /** Sent as a number or as a text. */
  version: v.nullish(v.union([id, v.literal('')])),
  bonding: v.nullish(bonding),
  delegations: v.nullish(v.array(delegation)),
  unbondings: v.nullish(v.array(unbonding)),
});
export type ApiAddressStaking = Read<typeof apiAddressStaking>;

export enum UnbondingTxType {
  Withdrawal = 'Withdrawal',
  Refund = 'Refund',
}

/** The kind of USDC vault request that is being refunded. */
export enum GauntletUsdcRefundDirection {
  Deposit = 'Deposit',
  Redeem = 'Redeem',
}

/** On these chains, coins are bonded first and assigned to validators in a second transaction. */
const BONDED_FIRST: readonly CoinType[] = [CoinType.KSM, CoinType.DOT, CoinType.TRX];

/**
 * Whether bonded coins aren't assigned to a validator yet. They may be spread over several validators. Tron only counts
 * votes in whole TRX, so a remainder of less than one doesn't count.
 */
export function checkIdleBondingAmount(
  coinType: CoinType,
  delegations: readonly { amount?: string | null }[],
  bonding: ApiBonding | null | undefined,
): boolean {
  if (!includes([...BONDED_FIRST, CoinType.ADA], coinType)) return false;
  if (!delegations.length) return true;
  const delegated = BigNumber.sum(0, ...delegations.map(({ amount }) => readDecimal(amount) ?? 0));
  const idle = (readDecimal(bonding?.amount) ?? new BigNumber(0)).minus(delegated);
  return coinType === CoinType.TRX ? idle.gte(1) : idle.gt(0);
}

export const isEmptyBondingAmount = (bonding: ApiBonding | null | undefined): boolean =>
  !bonding?.amount || bonding.amount === '0';

interface AddressOfCoin {
  coinType: CoinType;
  address: string;
  /** The coin's offer, which has the validators' names. */
  offer: CoinStakingInfo | undefined;
}

/** The backend names a vault by one of its contracts, or by its partner. */
const VAULT_NAMES = [
  ProviderName.Gauntlet,
  ...Object.values(GAUNTLET_CONTRACTS).flatMap(({ vault, provisioner }) => [vault, provisioner]),
];

/** These are known, so the way out of the partner's vaults doesn't depend on what is offered now. */
const findVaultPartner = (address: string | null | undefined): string =>
  VAULT_NAMES.some(name => isSameText(name, address ?? '')) ? ProviderName.Gauntlet : '';

function validatorOf({ offer }: AddressOfCoin, address: string | null | undefined) {
  const validator = offer?.validators.find(known =>
    known.address.some(one => isSameText(one, address ?? '')),
  );
  return {
    validatorAddress: address ?? '',
    validatorName: validator?.name ?? findVaultPartner(address),
    ...(validator?.protocol && { validatorProtocol: validator.protocol }),
    validatorIconUrl: validator?.iconUrl ?? '',
  };
}

/** Leaves out fields without a value. */
const present = <T extends object>(fields: T): Partial<{ [K in keyof T]: NonNullable<T[K]> }> =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== null && value !== undefined && value !== ''),
  ) as never;

const extraOf = (fields: Record<string, string | null | undefined>) => {
  const extra = present(fields);
  return Object.keys(extra).length ? { extra } : {};
};

const readTime = (told: string | number | null | undefined): number | undefined => {
  const time = Number(told || Number.NaN);
  if (Number.isFinite(time)) return time;
  const date = Date.parse(String(told ?? ''));
  return Number.isNaN(date) ? undefined : date;
};

function mapDelegation(
  place: AddressOfCoin,
  delegation: ApiDelegation,
  staking: ApiAddressStaking,
): UserDelegation {
  const isIdle =
    !isEmptyBondingAmount(staking.bonding) &&
    checkIdleBondingAmount(place.coinType, staking.delegations ?? [], staking.bonding);
  return {
    coinType: place.coinType,
    address: place.address,
    ...validatorOf(place, delegation.validator),
    amount: delegation.amount || '0',
    ...present({ reward: delegation.reward }),
    status: isIdle ? StakingStatus.NOTFINISH : ((delegation.status ?? '') as StakingStatus),
    ...extraOf({ stakeAccount: delegation.stakeAccount, version: staking.version }),
  };
}

/** The backend sends either the name or the vault's address. */
const isGauntlet = ({ validatorName, validatorAddress }: UserDelegation): boolean =>
  [validatorName, validatorAddress].some(name => isSameText(name, ProviderName.Gauntlet));

/**
 * The backend returns pending deposits as one sum. The user made them one by one, and each can be refunded, so they are
 * split.
 */
function splitDeposits(row: UserDelegation, { status, sourceTxs }: ApiDelegation): UserDelegation[] {
  if (!isGauntlet(row) || !isSameText(status ?? '', StakingStatus.UNCONFIRMED)) return [row];
  return [...(sourceTxs ?? [])]
    .sort((a, b) => (b.blockTimestamp ?? 0) - (a.blockTimestamp ?? 0))
    .map(({ txId, amount }) => ({
      ...row,
      // The same ID as in the row stored when the order was sent, so that it replaces that row.
      id: txId.toLowerCase(),
      amount: amount || '0',
      extra: { ...row.extra, direction: GauntletUsdcRefundDirection.Deposit, txId },
    }));
}

const REFUND_DIRECTION: Readonly<Record<string, GauntletUsdcRefundDirection>> = {
  UNCONFIRMED: GauntletUsdcRefundDirection.Deposit,
  CONFIRMED: GauntletUsdcRefundDirection.Redeem,
};

function mapUnbonding(
  place: AddressOfCoin,
  unbonding: ApiUnbonding,
  version?: string | null,
): UserDelegation {
  const { txId, txType, status } = unbonding;
  const row: UserDelegation = {
    coinType: place.coinType,
    address: place.address,
    ...validatorOf(place, unbonding.validator),
    amount: unbonding.amount || '0',
    status: (status ?? StakingStatus.UNBONDING) as StakingStatus,
    ...present({ expiration: readTime(unbonding.expiration) }),
    ...extraOf({ stakeAccount: unbonding.stakeAccount, stakeAccountBalance: unbonding.balance, version }),
  };
  const isRefund = isGauntlet(row) && isSameText(txType ?? '', UnbondingTxType.Refund);
  const direction = isRefund ? REFUND_DIRECTION[status?.toUpperCase() ?? ''] : undefined;
  if (!direction) return row;
  return {
    ...row,
    ...(txId && { id: txId.toLowerCase() }),
    // The backend calls it confirmed, but it is being withdrawn and earns nothing.
    ...(direction === GauntletUsdcRefundDirection.Redeem && { status: StakingStatus.UNBONDING }),
    extra: { ...row.extra, direction, txId: txId ?? '' },
  };
}

const canBeAssigned = (coinType: CoinType, bonding: ApiBonding | null | undefined): boolean =>
  coinType !== CoinType.TRX || !!readDecimal(bonding?.amount)?.gte(1);

/** Coins that are bonded but not assigned are shown as one row, in place of their parts, so that they count once. */
function mapUnfinished(place: AddressOfCoin, staking: ApiAddressStaking): UserDelegation | undefined {
  const { bonding, delegations, version } = staking;
  if (!includes(BONDED_FIRST, place.coinType) || isEmptyBondingAmount(bonding)) return undefined;
  if (!checkIdleBondingAmount(place.coinType, delegations ?? [], bonding)) return undefined;
  return {
    coinType: place.coinType,
    address: place.address,
    ...validatorOf(place, ''),
    amount: bonding?.amount || '0',
    reward: BigNumber.sum(0, ...(delegations ?? []).map(({ reward }) => readDecimal(reward) ?? 0)).toFixed(),
    // Less than one TRX has no vote, so there is no other step.
    status: canBeAssigned(place.coinType, bonding) ? StakingStatus.NOTFINISH : StakingStatus.CONFIRMED,
    ...extraOf({ version }),
  };
}

export const ReduxUserStakingInfoMapper = {
  /** The positions of one address. */
  mapUserDelegations(place: AddressOfCoin, staking: ApiAddressStaking | null | undefined): UserDelegation[] {
    if (!staking) return [];
    const unfinished = mapUnfinished(place, staking);
    const delegated = (staking.delegations ?? []).flatMap(delegation =>
      splitDeposits(mapDelegation(place, delegation, staking), delegation),
    );
    return [
      ...(unfinished ? [unfinished] : delegated),
      ...(staking.unbondings ?? []).map(unbonding => mapUnbonding(place, unbonding, staking.version)),
    ];
  },
};
