import type { CoinType } from '@/coins/coinType.table';
import { MINUTE } from '@/utils/time';
import type { RealmDelegation } from '../records';
import type { RecordOf } from '../schema';

/** The state of a position. Sources write their own values, which are compared as written. */
export enum StakingStatus {
  /** Sent from here, and no source shows it yet. */
  LOCAL_PENDING = 'LOCAL_PENDING',
  LOCAL_UNSTAKE_PENDING = 'LOCAL_UNSTAKE_PENDING',
  /** No source has confirmed it in time. */
  LOCAL_EXPIRED = 'LOCAL_EXPIRED',
  LOCAL_CLAIMED = 'LOCAL_CLAIMED',
  UNCONFIRMED = 'UNCONFIRMED',
  CONFIRMED = 'CONFIRMED',
  FAIL = 'FAILED',
  /** Bonded, and not (wholly) given to a validator: it earns less than it could. */
  NOTFINISH = 'notFinish',
  UNLOCK = 'Unlock',
  LOCK = 'lock',
  UNBONDING = 'UNBONDING',
  CLAIMABLE = 'CLAIMABLE',
  /** Delegated without a vote on the chain's matters, which Cardano wants before it pays rewards out. */
  NOTVOTE = 'NOVOTE',
  ACTIVATING = 'ACTIVATING',
  ACTIVE = 'ACTIVE',
  DEACTIVATING = 'DEACTIVATING',
  INACTIVE = 'INACTIVE',
}

/** What only some sources tell of a position. */
export interface DelegationExtra {
  /** The account that holds a stake on Solana, or the one that is registered on Cardano. */
  stakeAccount?: string;
  /** All that is in it, which is more than is staked. */
  stakeAccountBalance?: string;
  /** Of Tron's staking: 1 is the older one. */
  version?: string;
  direction?: string;
  txId?: string;
  lbtcAmount?: string;
  /** Of what was sent from here: it has left its owner, and counts until its source shows it, however long that takes. */
  isOwed?: boolean;
  /** Nobody knows whether the network has it. */
  isUnclear?: boolean;
  [name: string]: unknown;
}

/** One position at one address. Amounts are in coin units. */
export interface UserDelegation {
  /** What tells the position from all others, where a source knows it. */
  id?: string;
  /** Of Bitcoin staked into LBTC it is Bitcoin's, and the address an Ethereum address. */
  coinType: CoinType;
  address: string;
  /** Empty for what is bonded and not delegated. */
  validatorAddress: string;
  validatorName: string;
  validatorProtocol?: string;
  validatorIconUrl: string;
  amount: string;
  status: StakingStatus;
  reward?: string;
  /** Seconds or milliseconds since 1970, as the source has it. */
  expiration?: number;
  /** Listed, but not part of the total. */
  excludeFromStakedTotal?: boolean;
  payloadType?: string;
  payload?: Record<string, unknown>;
  extra?: DelegationExtra;
  /** How long a position sent from here waits for a source to show it, when not the usual time. */
  localPendingLifetimeMs?: number;
}

export type DelegationRecord = RecordOf<typeof RealmDelegation>;

/** How long a position sent from here waits for a source to show it. */
export const DEFAULT_LOCAL_PENDING_LIFETIME_MS = 30 * MINUTE;

const WAITING: readonly string[] = [StakingStatus.LOCAL_PENDING, StakingStatus.LOCAL_UNSTAKE_PENDING];
/** Written here: only the source's own row takes its place. */
export const isLocal = (status: string): boolean =>
  WAITING.includes(status) || status === StakingStatus.LOCAL_EXPIRED;

/** Stands before the key of a row that has no identity of its own. */
const NAMELESS = '#';

/** The rows with their keys. Of two with one identity the later one counts, in the place of the earlier. */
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
  const { delegationId, cardId, createdAt, payload, extra, ...fields } = record;
  const id = delegationId.slice(cardId.length + 1);
  const present = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== null));
  const delegation = {
    ...present,
    ...(!id.startsWith(NAMELESS) && { id }),
    ...(payload && { payload: JSON.parse(payload) }),
    ...(extra && { extra: JSON.parse(extra) }),
  } as unknown as UserDelegation;
  const lifetime = delegation.localPendingLifetimeMs ?? DEFAULT_LOCAL_PENDING_LIFETIME_MS;
  if (!WAITING.includes(delegation.status) || Date.now() - createdAt.getTime() < lifetime) return delegation;
  const { extra: { isOwed } = {}, excludeFromStakedTotal } = delegation;
  return {
    ...delegation,
    status: StakingStatus.LOCAL_EXPIRED,
    excludeFromStakedTotal: !isOwed || !!excludeFromStakedTotal,
  };
}
