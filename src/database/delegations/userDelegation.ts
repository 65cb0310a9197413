import { CoinType } from '@/coins/coinType.table';
import { readStoredJson } from '@/utils/storedJson';
import { MINUTE } from '@/utils/time';
import type { RealmDelegation } from '../records';
import type { RecordOf } from '../schema';

/** The state of a position. Sources also use other values, which are compared as they are. */
export enum StakingStatus {
  /** Sent from this phone, and not yet in any source. */
  LOCAL_PENDING = 'LOCAL_PENDING',
  LOCAL_UNSTAKE_PENDING = 'LOCAL_UNSTAKE_PENDING',
  /** No source has confirmed it in time. */
  LOCAL_EXPIRED = 'LOCAL_EXPIRED',
  /** The same for what was taken out of a position on the chain. */
  LOCAL_CLAIMED = 'LOCAL_CLAIMED',
  /** No position: what the list's sum lacks, or has too much, while money is on its way. */
  LOCAL_DIFFERENCE = 'LOCAL_DIFFERENCE',
  UNCONFIRMED = 'UNCONFIRMED',
  CONFIRMED = 'CONFIRMED',
  FAIL = 'FAILED',
  /** Bonded, but not fully assigned to validators, so it earns less than it could. */
  NOTFINISH = 'notFinish',
  UNLOCK = 'Unlock',
  LOCK = 'lock',
  UNBONDING = 'UNBONDING',
  CLAIMABLE = 'CLAIMABLE',
  /** Delegated without a governance vote. Cardano only pays out rewards after a vote. */
  NOTVOTE = 'NOVOTE',
  ACTIVATING = 'ACTIVATING',
  ACTIVE = 'ACTIVE',
  DEACTIVATING = 'DEACTIVATING',
  INACTIVE = 'INACTIVE',
}

/** What a payment changes of a position, which the other side may list as it was for a while. */
export interface TakenPart {
  place: string;
  /** The status: a missing step is done. */
  part: 'amount' | 'reward' | 'status';
  /** What is left there, or the status that ends. */
  left?: string;
  /** What is on its way out of the address besides. */
  leaving?: string;
  /** It leaves the stakes with this payment, so that there is nothing to wait for. */
  isOut?: boolean;
}

/** Fields that only some sources have. */
export interface DelegationExtra {
  /** The stake account on Solana, or the registered account on Cardano. */
  stakeAccount?: string;
  /** The account's whole balance, which is more than the staked amount. */
  stakeAccountBalance?: string;
  /** The version of Tron's staking; 1 is the older one. */
  version?: string;
  direction?: string;
  txId?: string;
  lbtcAmount?: string;
  /** The balance that a position was listed with, for coins that stay in it while they are staked. */
  balance?: string;
  /** Of a withdrawal or another step sent from this phone. */
  taken?: TakenPart;
  [name: string]: unknown;
}

/** One position at one address. Amounts are in coin units. */
export interface UserDelegation {
  /** Identifies the position, if the source has IDs. */
  id?: string;
  /** For Bitcoin staked for LBTC, this is Bitcoin, but the address is an Ethereum address. */
  coinType: CoinType;
  address: string;
  /** Empty for coins that are bonded but not delegated. */
  validatorAddress: string;
  validatorName: string;
  validatorProtocol?: string;
  validatorIconUrl: string;
  amount: string;
  status: StakingStatus;
  reward?: string;
  /** In seconds or milliseconds since 1970, depending on the source. */
  expiration?: number;
  /** Shown, but not part of the total. */
  excludeFromStakedTotal?: boolean;
  payloadType?: string;
  payload?: Record<string, unknown>;
  extra?: DelegationExtra;
  /** Overrides how long a row sent from this phone waits for its source. */
  localPendingLifetimeMs?: number;
}

export type DelegationRecord = RecordOf<typeof RealmDelegation>;

/** How long a row sent from this phone waits for its source. */
export const DEFAULT_LOCAL_PENDING_LIFETIME_MS = 30 * MINUTE;

const WAITING: readonly string[] = [
  StakingStatus.LOCAL_PENDING,
  StakingStatus.LOCAL_UNSTAKE_PENDING,
  StakingStatus.LOCAL_CLAIMED,
];
/** Sent from this phone: only replaced by the source's own row, and never part of a total. */
export const isLocal = (status: string): boolean =>
  WAITING.includes(status) || status === StakingStatus.LOCAL_EXPIRED;

const FREE: readonly string[] = [StakingStatus.UNLOCK, StakingStatus.INACTIVE, StakingStatus.CLAIMABLE];
const LEAVING: readonly string[] = [StakingStatus.UNBONDING, StakingStatus.LOCK, StakingStatus.DEACTIVATING];
type WithStatus = Pick<UserDelegation, 'status'>;

/** Unlocked and ready to withdraw. */
export const isFree = ({ status }: WithStatus): boolean => FREE.includes(status);
/** On its way out, or already free. */
export const isLeaving = ({ status }: WithStatus): boolean => LEAVING.includes(status) || isFree({ status });

/** Staked by Tron's earlier rules: it comes back at once, while today's stakes have to be withdrawn later. */
export const isOldStake = ({ coinType, extra }: Pick<UserDelegation, 'coinType' | 'extra'>): boolean =>
  coinType === CoinType.TRX && extra?.version === '1';

/** The prefix for keys of rows without an ID. */
const NAMELESS = '#';

/** The rows with their keys. If two have the same ID, the later one replaces the earlier. */
export function toRecords(cardId: string, delegations: UserDelegation[]): DelegationRecord[] {
  const records = new Map<string, DelegationRecord>();
  for (const delegation of delegations) {
    const { id, coinType, address, validatorAddress, status, extra } = delegation;
    let key = `${cardId}-${id}`;
    if (!id) {
      const facts = [coinType, address, validatorAddress, status, extra?.stakeAccount ?? ''].join('/');
      let number = 0;
      do key = `${cardId}-${NAMELESS}${facts}/${number++}`;
      while (records.has(key));
    }
    records.set(key, toRecord(cardId, key, delegation));
  }
  return [...records.values()];
}

const writeJson = (value: object | undefined): string | null => (value ? JSON.stringify(value) : null);

function toRecord(cardId: string, delegationId: string, delegation: UserDelegation): DelegationRecord {
  const { id: _, payload, extra, ...fields } = delegation;
  return {
    validatorProtocol: null,
    reward: null,
    expiration: null,
    excludeFromStakedTotal: null,
    payloadType: null,
    localPendingLifetimeMs: null,
    ...fields,
    payload: writeJson(payload),
    extra: writeJson(extra),
    delegationId,
    cardId,
    createdAt: new Date(),
  };
}

export function fromRecord(record: DelegationRecord): UserDelegation {
  const { delegationId, cardId, createdAt, payload: payloadText, extra: extraText, ...fields } = record;
  const payload = readStoredJson<UserDelegation['payload']>(payloadText, undefined);
  const extra = readStoredJson<UserDelegation['extra']>(extraText, undefined);
  const id = delegationId.slice(cardId.length + 1);
  const present = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== null));
  const delegation = {
    ...present,
    ...(!id.startsWith(NAMELESS) && { id }),
    ...(payload && { payload }),
    ...(extra && { extra }),
  } as unknown as UserDelegation;
  const lifetime = delegation.localPendingLifetimeMs ?? DEFAULT_LOCAL_PENDING_LIFETIME_MS;
  if (!isLocal(delegation.status)) return delegation;
  const isWaiting = WAITING.includes(delegation.status) && Date.now() - createdAt.getTime() < lifetime;
  const status = isWaiting ? delegation.status : StakingStatus.LOCAL_EXPIRED;
  return { ...delegation, status, excludeFromStakedTotal: true };
}
