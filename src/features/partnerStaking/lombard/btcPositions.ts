/** Turns the Bitcoin positions with the partner into rows of a list. */
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { CoinUtils } from '@/services/coins/coinUtils';
import { SATOSHI_DECIMALS } from '@/services/lombard/lbtcContract';
import { LombardDelegationPayloadType as Type } from '@/services/lombard/lombardSources';
import type { DepositRefusal } from '@/services/lombard/records';
import {
  isSwitchedOn,
  LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY,
} from '@/services/staking/developerSwitches';
import { findMissingStep } from '@/services/staking/missingSteps';
import { formatNumber, readDecimal } from '@/utils/amounts';
import { getAddressLabel } from '../shared/selectedAddress';

/** In the order of the list. */
export enum UiBtcStakingItemStatus {
  /**
   * The declaration order sets the rank of a row, so inserting or moving a member changes the list
   * that users see.
   */
  LocalPending = 'localPending',
  LocalExpired = 'localExpired',
  /** The partner issues no LBTC for it, or holds back Bitcoin that was on its way back. */
  Refused = 'refused',
  /**
   * Covers whatever needs patience only: a payment not yet notarised, a claim waiting for its
   * block, or one the partner has yet to report.
   */
  Pending = 'pending',
  /** The LBTC is ready, but the user must claim it. */
  ManualClaim = 'manualClaim',
  /** The signature that allows the partner's fee has expired. */
  Reauthorized = 'reauthorized',
  Staked = 'staked',
  /** LBTC that was changed back long ago, and the partner still doesn't list it. */
  UnstakeNotSeen = 'unstakeNotSeen',
  Unstake = 'unstake',
}
/**
 * `Object.values` keeps the order in which string members are declared. The index is the rank:
 * `Pending` is 3 and `Staked` is 6, so a pending row comes first.
 */
const ORDER = Object.values(UiBtcStakingItemStatus);

export interface UiBtcStakingListItem {
  id: string;
  status: UiBtcStakingItemStatus;
  /**
   * Falls back to '0' if the position has no usable amount, unlike the optional LBTC figure.
   */
  btcAmount: string;
  expectedLBTCAmount?: string;
  evmAddress?: string;
  evmAddressLabel?: string;
  txId?: string;
  txExplorerUrl?: string;
  confirmationMinutes?: number;
  unstakeBctReceivingAddress?: string;
  unstakeBctReceivingAddressLabel?: string;
  excludeFromStakedTotal?: boolean;
  refusal?: DepositRefusal;
  /**
   * The position the row was made from, kept whole beside the formatted values.
   */
  delegation: UserDelegation;
}

/**
 * `payload` and `extra` hold loosely typed data, so anything but a string or a number is dropped.
 * The number 0 becomes '0', which is truthy and survives later checks.
 */
const text = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
const toAmount = (value: unknown): string | undefined => {
  const amount = text(value);
  return amount && formatNumber(amount, SATOSHI_DECIMALS);
};

/** The statuses in which each type of position is listed. With any other status, it is finished. */
const SHOWN: Readonly<Record<Type, readonly string[]>> = {
  [Type.BtcSending]: [StakingStatus.LOCAL_PENDING, StakingStatus.LOCAL_EXPIRED],
  [Type.Deposit]: [StakingStatus.UNCONFIRMED],
  [Type.LbtcBalance]: [StakingStatus.CONFIRMED],
  [Type.LbtcUnstaking]: [StakingStatus.LOCAL_UNSTAKE_PENDING, StakingStatus.LOCAL_EXPIRED],
  [Type.Unstake]: [StakingStatus.UNCONFIRMED],
};

/**
 * A type that `SHOWN` doesn't know finds no statuses and is hidden. A balance row must also hold
 * more than zero, so an emptied or unreadable balance disappears.
 */
const isShown = ({ payloadType, status, payload }: UserDelegation): boolean =>
  !!SHOWN[payloadType as Type]?.includes(status) &&
  (payloadType !== Type.LbtcBalance || !!readDecimal(text(payload?.lbtcBalance))?.gt(0));

/** What can be withdrawn. Undefined if nothing is listed. */
export const findLbtcBalance = (delegations: readonly UserDelegation[]): string | undefined =>
  toAmount(delegations.find(row => row.payloadType === Type.LbtcBalance && isShown(row))?.extra?.lbtcAmount);

/**
 * Translates the step that the user still has to take into a status. The keys must match the
 * results of `findMissingStep`, as they are looked up directly.
 */
const MISSING_STEPS = {
  authorise: UiBtcStakingItemStatus.Reauthorized,
  claim: UiBtcStakingItemStatus.ManualClaim,
};

function mapDepositStatus(delegation: UserDelegation, now: number): UiBtcStakingItemStatus {
  // While this developer switch is on, each listed deposit that wasn't refused appears as ready to
  // claim, whatever its real state.
  if (isSwitchedOn(LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY)) return UiBtcStakingItemStatus.ManualClaim;
  const step = findMissingStep(delegation, now);
  // No missing step means that the user can only wait.
  return step ? MISSING_STEPS[step] : UiBtcStakingItemStatus.Pending;
}

function mapStatus(delegation: UserDelegation, now: number): UiBtcStakingItemStatus {
  // Comes before the type is looked at, so a refusal wins on any row. A notarised deposit with a
  // refusal is `Refused`, even if it could otherwise be claimed.
  if (delegation.extra?.refusal) return UiBtcStakingItemStatus.Refused;
  switch (delegation.payloadType) {
    case Type.BtcSending:
      return delegation.status === StakingStatus.LOCAL_PENDING
        ? UiBtcStakingItemStatus.LocalPending
        : UiBtcStakingItemStatus.LocalExpired;
    case Type.Deposit:
      return mapDepositStatus(delegation, now);
    case Type.LbtcBalance:
      return UiBtcStakingItemStatus.Staked;
    // Only the two withdrawal types get here, since `isShown` has removed unknown ones. Of these,
    // just the locally recorded one is listed when expired.
    default:
      return delegation.status === StakingStatus.LOCAL_EXPIRED
        ? UiBtcStakingItemStatus.UnstakeNotSeen
        : UiBtcStakingItemStatus.Unstake;
  }
}

interface Owner {
  /** By the phone's clock, which has also dated the claims. */
  now: number;
  evmAddressLabel?: string;
  /**
   * Used to find a label for the receiving address. An address of someone else simply gets no
   * match.
   */
  btcAddresses: readonly AddressEntity[];
}

/**
 * Flattens one position into a row. Local and reported positions keep the same facts in different
 * places, so several fields try `extra` first and then `payload`.
 */
function mapItem(
  delegation: UserDelegation,
  { now, evmAddressLabel, btcAddresses }: Owner,
): UiBtcStakingListItem {
  const {
    id = '',
    address,
    amount,
    payloadType,
    payload = {},
    extra = {},
    excludeFromStakedTotal,
  } = delegation;
  // Payments and deposits are Bitcoin transactions. The other types happen on Ethereum, so their
  // ids need the other explorer.
  const isOfBitcoin = payloadType === Type.BtcSending || payloadType === Type.Deposit;
  const txId = text(extra.txId ?? payload.txid ?? payload.txHash);
  // Given in seconds; missing or unreadable values become 0 and leave the minutes undefined. A
  // wait of 90 is rounded up to 2 minutes.
  const wait = Number(payload.notarizationWaitDur) || 0;
  const receiver = text(extra.receiveBtcAddress ?? payload.toAddress);
  // The check for a receiver keeps a missing address from being compared at all.
  const ownReceiver = btcAddresses.find(entity => !!receiver && equalIgnoreCase(entity.address, receiver));
  return {
    id,
    status: mapStatus(delegation, now),
    btcAmount: toAmount(amount) ?? '0',
    expectedLBTCAmount: toAmount(extra.lbtcAmount),
    evmAddress: address,
    evmAddressLabel,
    txId,
    txExplorerUrl:
      txId && CoinUtils.getTxExploreUrlByCoinType(isOfBitcoin ? CoinType.BTC86 : CoinType.ETH, txId),
    confirmationMinutes: wait ? Math.ceil(wait / 60) : undefined,
    unstakeBctReceivingAddress: receiver,
    unstakeBctReceivingAddressLabel: getAddressLabel(ownReceiver),
    excludeFromStakedTotal,
    refusal: extra.refusal as DepositRefusal | undefined,
    delegation,
  };
}

/**
 * Filtering must come before mapping, because `mapStatus` takes any unknown type for a withdrawal.
 * The filter also makes a new array, so sorting in place leaves the caller's list alone. Rows of
 * equal status keep their given order.
 */
export const UiBtcStakingListItemMapper = {
  /** Pending positions come first, then staked ones, then withdrawals. */
  mapFromSingleAddressDelegations: (
    delegations: readonly UserDelegation[],
    owner: Owner,
  ): UiBtcStakingListItem[] =>
    delegations
      .filter(isShown)
      .map(delegation => mapItem(delegation, owner))
      .sort((a, b) => ORDER.indexOf(a.status) - ORDER.indexOf(b.status)),
};
