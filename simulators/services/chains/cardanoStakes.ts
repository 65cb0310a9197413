/** Staking on Cardano by the rules of its ledger. Staked coins stay with their owner: only the deposit leaves. */
import {
  Address,
  BaseAddress,
  type Certificate,
  type Credential,
  Ed25519KeyHash,
  type FixedTransaction,
  RewardAddress,
} from '@emurgo/cardano-serialization-lib-nodejs';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';
import type { StakedCoin, Stakes, StakingOffer } from './chain';

const DECIMALS = 6;
/**
 * In lovelace, so 2 ADA. It has to agree with the depositFee in OFFER, which is in coin units.
 */
const DEPOSIT = 2_000_000n;

const POOLS = [
  { name: 'Everstake', address: 'pool1pu5jlj4q9w9jlxeu370a3c9myx47md5j5m2str0naunn2q3lkdy', estAPY: '2.31' },
  { name: 'P2P', address: 'pool1z5uqdk7dzdxaae5633fqfcu2eqzy3a3rgtuvy087fdld7yws0xt', estAPY: '2.26' },
];
const OFFER: StakingOffer = {
  stakeRule: { entryAmount: '5', depositFee: '2' },
  validator: POOLS.map(({ address, ...pool }) => ({
    ...pool,
    address: [address],
    lockedDays: 0,
    supportStake: true,
  })),
};

interface Registered {
  /** Where the deposit came from. */
  owner: string;
  /**
   * The hash of the pool's key in hex, as a certificate carries it, and not the address from
   * POOLS. It is unset until the account delegates.
   */
  pool?: string;
  reward: bigint;
  /** Rewards are paid out to those alone who take part in votes. */
  hasVoted: boolean;
}

/** By the hash of the stake key, which all addresses of an account share. */
const accounts = new Map<string, Registered>();

const keyOf = (credential: Credential): string => credential.to_keyhash()?.to_hex() ?? '';
/**
 * Only base addresses have a stake part. For other kinds, from_address gives undefined.
 */
const stakeKeyOf = (address: string): string => {
  const base = BaseAddress.from_address(Address.from_bech32(address));
  return base ? keyOf(base.stake_cred()) : '';
};

/**
 * It throws, but callers write "return refuse(…)" so that TypeScript narrows the types of what
 * follows.
 */
const refuse = (name: string): never => {
  throw new Error(`ConwayCertsFailure (${name})`);
};

const itemsOf = <T>(list: { len(): number; get(index: number): T } | undefined): T[] =>
  Array.from({ length: list?.len() ?? 0 }, (_, index) => list?.get(index) as T);

export interface StakingDeed {
  /** What staking adds to the transaction's inputs (rewards, returned deposits), less the deposits that it takes. */
  balance: bigint;
  /** The hashes of the keys that must have signed. */
  keys: string[];
  settle(): void;
}

/** Certificates take effect one after the other. */
export function readStaking(transaction: FixedTransaction, owner: string): StakingDeed {
  const body = transaction.body();
  const keys: string[] = [];
  let balance = 0n;
  // Works on a copy of every account, because the loops below change the fields in place. A
  // refusal halfway leaves the real accounts as they were, while later certificates see the
  // effects of earlier ones.
  const known = new Map([...accounts].map(([key, account]) => [key, { ...account }]));

  const withdrawals = body.withdrawals();
  for (const account of itemsOf(withdrawals?.keys())) {
    const key = keyOf((account as RewardAddress).payment_cred());
    const amount = BigInt(withdrawals?.get(account as RewardAddress)?.to_str() ?? 0);
    const registered = known.get(key);
    // A withdrawal must take the whole reward. With 500n earned, both 499n and 501n are refused.
    if (!registered || registered.reward !== amount) return refuse('WithdrawalsNotInRewardsCERTS');
    if (!registered.hasVoted) return refuse('ConwayWdrlNotDelegatedToDRep');
    // Withdrawals are handled before certificates. So one transaction can take the reward and then
    // deregister the key, which needs a reward of zero.
    registered.reward = 0n;
    keys.push(key);
    balance += amount;
  }
  for (const certificate of itemsOf(body.certs()) as Certificate[]) {
    // Registration and deregistration each have two forms of certificate. Both forms lead to the
    // same steps.
    const registration = certificate.as_stake_registration() ?? certificate.as_reg_cert();
    const deregistration = certificate.as_stake_deregistration() ?? certificate.as_unreg_cert();
    const delegation = certificate.as_stake_delegation();
    const vote = certificate.as_vote_delegation();
    const found = registration ?? deregistration ?? delegation ?? vote;
    if (!found) return refuse('unknown certificate');
    const key = keyOf(found.stake_credential());
    const account = known.get(key);
    keys.push(key);
    // A certificate that names no deposit counts as having the right one. Delegations and votes
    // pass this check in the same way.
    const deposit = (registration ?? deregistration)?.coin()?.to_str() ?? DEPOSIT;
    if (BigInt(deposit) !== DEPOSIT) return refuse('IncorrectDepositDELEG');
    if (registration) {
      if (account) return refuse(`StakeKeyRegisteredDELEG ${key}`);
      // A later certificate of the same transaction finds this entry, so registering and
      // delegating together works. The balance is then −2,000,000n, and the key is listed twice,
      // which does no harm to the check of signers.
      known.set(key, { owner, reward: 0n, hasVoted: false });
      balance -= DEPOSIT;
      continue;
    }
    if (!account) return refuse(`StakeKeyNotRegisteredDELEG ${key}`);
    if (deregistration) {
      if (account.reward) return refuse('StakeKeyHasNonZeroRewardAccountBalanceDELEG');
      known.delete(key);
      balance += DEPOSIT;
    } else if (delegation) account.pool = delegation.pool_keyhash().to_hex();
    else account.hasVoted = true;
  }
  // Runs once the transaction is accepted. Clearing first is what removes deregistered keys. A
  // plain payment has no keys and leaves the accounts alone.
  const settle = () => {
    if (!keys.length) return;
    accounts.clear();
    for (const [key, account] of known) accounts.set(key, account);
  };
  return { balance, keys, settle };
}

export const cardanoStaking = (ledger: Ledger): StakedCoin => ({
  offer: () => OFFER,
  stakesOf(address): Stakes {
    const account = accounts.get(stakeKeyOf(address));
    const balance = ledger.getBalance(address);
    if (!account?.pool) return { delegations: [], unbondings: [] };
    const isOwner = account.owner === address;
    // Addresses that share a stake key each show their own coins. An empty one is listed only if
    // it made the deposit, which then is its whole amount.
    if (!balance && !isOwner) return { delegations: [], unbondings: [] };
    return {
      delegations: [
        {
          stakeAccount: RewardAddress.new(
            1,
            BaseAddress.from_address(Address.from_bech32(address))?.stake_cred() as Credential,
          )
            .to_address()
            .to_bech32(),
          validator: POOLS.find(pool => poolKeyOf(pool.address) === account.pool)?.address ?? account.pool,
          // Deposit and reward count once, for the address that registered the stake key.
          amount: toCoinUnit(balance + (isOwner ? DEPOSIT : 0n), DECIMALS),
          reward: toCoinUnit(isOwner ? account.reward : 0n, DECIMALS),
          status: account.hasVoted || !account.reward ? 'CONFIRMED' : 'NOVOTE',
        },
      ],
      unbondings: [],
    };
  },
  passDays(address, days) {
    const account = accounts.get(stakeKeyOf(address));
    // About 2.3% a year on the balance of this address, rounded down. 1,000 ADA over 10 days give
    // 1,000,000,000 × 10 × 23 / 365,000 = 630,136 lovelace. Without a pool, nothing is earned.
    if (account?.pool) account.reward += (ledger.getBalance(address) * BigInt(days) * 23n) / 365_000n;
  },
});

/**
 * Turns a pool's address into the hex form that accounts keep, so that stakesOf can compare the
 * two.
 */
const poolKeyOf = (address: string): string => Ed25519KeyHash.from_bech32(address).to_hex();
