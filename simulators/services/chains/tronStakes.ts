/** Staking on Tron, by the rules of its documentation (Stake 2.0). */
import { DAY } from '@/utils/time';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';
import type { AccountTransaction, StakedCoin, Stakes, StakingOffer } from './chain';
import { leavingFrom, payReward, StakeBook, stakedBy, tellLeaving } from './stakeBook';

const DECIMALS = 6;
/**
 * Amounts in this module are counted in millionths of a TRX, so this has to stay 10 to the power
 * of `DECIMALS`.
 */
const ONE = 1_000_000n;
const UNSTAKING_DAYS = 14;
/** So many withdrawals may wait at a time. */
const MOST_LEAVING = 32;

const VALIDATORS = [
  { name: 'Everstake', address: 'TQVAP4KY7cbaekgS5CPwsnxvN3PuVeYRjX', estAPY: '4.86' },
  { name: 'P2P', address: 'TLyqzVGLV1srkB7dToTAEqgDSfPtXRJZYH', estAPY: '4.52' },
];
/**
 * The entry amount of 1 matches the least that `read` lets an account freeze, and the locked days
 * come from the same constant that dates an unfreezing.
 */
const OFFER: StakingOffer = {
  stakeRule: { entryAmount: '1', lockedDays: UNSTAKING_DAYS },
  validator: VALIDATORS.map(({ address, ...validator }) => ({
    ...validator,
    address: [address],
    lockedDays: UNSTAKING_DAYS,
    supportStake: true,
  })),
};

/** Frozen TRX by resource. They can only be unfrozen for the same resource. */
interface Frozen {
  /**
   * Keyed by the resource's name as `resourceOf` gives it, with amounts in millionths of a TRX.
   */
  frozen: Record<string, bigint>;
  /** When the reward was last withdrawn, in milliseconds since 1970. */
  withdrawnAt: number;
}

const book = new StakeBook<Frozen>();
/**
 * Creates the record on first use and returns the account's own object, not a copy: the `settle`
 * steps write to it directly.
 */
const frozenOf = (owner: string) => {
  const account = book.of(owner);
  account.frozen ??= {};
  return account.frozen;
};
const totalOf = (owner: string) => Object.values(frozenOf(owner)).reduce((sum, amount) => sum + amount, 0n);
const sumOf = (parts: readonly { amount: bigint }[]) => parts.reduce((sum, { amount }) => sum + amount, 0n);
/**
 * A missing or empty resource counts as bandwidth, which Tron leaves out as the default value.
 * `tellAccount` omits it in the same way.
 */
const resourceOf = ({ resource }: Record<string, unknown>): string => String(resource || 'BANDWIDTH');

interface Tools {
  validate: (isValid: boolean, text: string) => void;
  toAddress: (hex: string) => string;
}

/**
 * Checks a contract against the account as it is now, and returns the coins to move along with a
 * `settle` step. Changes to frozen amounts, votes and rewards wait for `settle`, so reading a
 * transaction doesn't stake anything yet. `account` and `frozen` are live objects that those steps
 * keep hold of.
 */
function read(
  type: string,
  value: Record<string, unknown>,
  from: string,
  ledger: Ledger,
  { validate, toAddress }: Tools,
): Pick<AccountTransaction, 'moves' | 'settle'> {
  const account = book.of(from);
  const frozen = frozenOf(from);
  switch (type) {
    case 'FreezeBalanceV2Contract': {
      const amount = BigInt(String(value.frozen_balance));
      validate(amount >= ONE, 'frozenBalance must be greater than or equal to 1 TRX');
      const resource = resourceOf(value);
      return {
        moves: [{ from, to: stakedBy(from), amount }],
        // Reads the frozen amount again when it runs, so two freezes that were both read
        // beforehand still add up.
        settle: () => {
          frozen[resource] = (frozen[resource] ?? 0n) + amount;
        },
      };
    }
    case 'UnfreezeBalanceV2Contract': {
      const amount = BigInt(String(value.unfreeze_balance));
      const resource = resourceOf(value);
      // Zero is refused like a missing entry, so a resource that was unfrozen completely gives
      // this message too.
      validate(!!frozen[resource], `no frozenBalance(${resource})`);
      validate(
        amount > 0n && amount <= (frozen[resource] ?? 0n),
        `Invalid unfreeze_balance, [${amount}] is error`,
      );
      // With 31 waiting, one more is accepted; with 32 it is refused. The count is taken before
      // `settle` calls `takeFree`.
      validate(
        account.leaving.length < MOST_LEAVING,
        'Invalid unfreeze operation, unfreezing times is over limit',
      );
      const ready = sumOf(book.freeOf(from));
      return {
        moves: [
          { from: stakedBy(from), to: leavingFrom(from), amount },
          // What is ready comes back with it.
          ...(ready ? [{ from: leavingFrom(from), to: from, amount: ready }] : []),
        ],
        settle: () => {
          book.takeFree(from);
          frozen[resource] = (frozen[resource] ?? 0n) - amount;
          // The waiting time starts when the transaction settles, not when it is read.
          account.leaving.push({ amount, free: Date.now() + UNSTAKING_DAYS * DAY });
          // Votes decrease together with the frozen coins.
          const left = totalOf(from);
          // The frozen amount must already be reduced here. Votes shrink in proportion and are
          // rounded down to whole TRX: with votes of 6 and 4 and 7 TRX left, 4.2 becomes 4 and 2.8
          // becomes 2. Multiplying before dividing keeps the precision, and rounding down keeps
          // the sum within what is left. A vote below one TRX disappears.
          const voted = sumOf(account.validators);
          if (voted > left) {
            account.validators = account.validators
              .map(vote => ({ ...vote, amount: ((vote.amount * left) / voted / ONE) * ONE }))
              .filter(vote => vote.amount > 0n);
          }
        },
      };
    }
    case 'WithdrawExpireUnfreezeContract': {
      const amount = sumOf(book.freeOf(from));
      validate(amount > 0n, 'no unFreeze balance to withdraw ');
      return {
        moves: [{ from: leavingFrom(from), to: from, amount }],
        settle: () => book.takeFree(from),
      };
    }
    case 'WithdrawBalanceContract': {
      // An account that has never withdrawn counts from 1970, so its first withdrawal passes the
      // check of 24 hours.
      const { reward, withdrawnAt = 0 } = account;
      validate(
        Date.now() - withdrawnAt >= DAY,
        `The last withdraw time is ${withdrawnAt}, less than 24 hours`,
      );
      validate(reward > 0n, 'witnessAccount does not have any reward');
      return {
        moves: [],
        // `reward` was copied out before, so clearing the account's field first doesn't change
        // what is paid. The payment is made here, which is why `moves` is empty.
        settle: () => {
          account.reward = 0n;
          account.withdrawnAt = Date.now();
          payReward(ledger, from, reward, DECIMALS);
        },
      };
    }
    case 'VoteWitnessContract': {
      const votes = value.votes as { vote_address: string; vote_count: number }[];
      // One vote stands for one whole TRX: a count of 3 becomes 3000000, which can be compared
      // with the frozen amounts.
      const validators = votes.map(vote => ({
        address: toAddress(vote.vote_address),
        amount: BigInt(vote.vote_count) * ONE,
      }));
      validate(
        validators.every(vote => vote.amount > 0n),
        'vote count must be greater than 0',
      );
      validate(
        validators.every(vote => VALIDATORS.some(({ address }) => address === vote.address)),
        'Witness is not in witnessStore',
      );
      // Coins frozen for any resource give voting power, so the total of all of them is the limit.
      validate(sumOf(validators) <= totalOf(from), 'The total number of votes is greater than the tronPower');
      return {
        moves: [],
        // New votes replace the former ones, so the check above needs only their own sum.
        settle: () => {
          account.validators = validators;
        },
      };
    }
    default:
      throw new Error(`${type} is not known here`);
  }
}

/**
 * Voting moves no coins: the delegations are a part of the bonded amount and must not be added to
 * it.
 */
function stakesOf(owner: string): Stakes {
  const { validators, leaving, reward } = book.of(owner);
  return {
    version: '2',
    bonding: { amount: toCoinUnit(totalOf(owner), DECIMALS) },
    delegations: validators.map(({ address, amount }, index) => ({
      validator: address,
      amount: toCoinUnit(amount, DECIMALS),
      // The reward belongs to the account as a whole, so the first entry has all of it.
      reward: toCoinUnit(index ? 0n : reward, DECIMALS),
      status: 'CONFIRMED',
    })),
    unbondings: leaving.map(one => tellLeaving(one, DECIMALS)),
  };
}

/** The real ratio depends on how much all accounts have staked. */
const BYTES_PER_TRX = 2;

export const tronStakes = {
  // Multiplies before the division drops the fraction: 1.5 TRX frozen for bandwidth give 3 bytes,
  // not 2.
  bandwidthOf: (owner: string): number =>
    Number(((frozenOf(owner).BANDWIDTH ?? 0n) * BigInt(BYTES_PER_TRX)) / ONE),
  read,
  of: (): StakedCoin => ({
    offer: () => OFFER,
    stakesOf,
    // Moving the last withdrawal back has the same effect on the check of 24 hours as waiting
    // would.
    passDays(owner, days) {
      const account = book.of(owner);
      account.withdrawnAt = (account.withdrawnAt ?? 0) - days * DAY;
      book.passDays(owner, days, 4.8);
    },
  }),
  /** The account's stakes in the node's format. */
  tellAccount: (owner: string) => ({
    frozenV2: Object.entries(frozenOf(owner)).map(([type, amount]) => ({
      ...(type !== 'BANDWIDTH' && { type }),
      amount: Number(amount),
    })),
  }),
};
