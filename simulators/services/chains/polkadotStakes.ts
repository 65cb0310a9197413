/** Staking on Polkadot and Kusama, by the rules of their staking pallet. */
import { DAY } from '@/utils/time';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import type { AccountTransaction, StakedCoin, StakingOffer } from './chain';
import { leavingFrom, payReward, StakeBook, stakedBy, tellLeaving } from './stakeBook';

interface Rules {
  decimals: number;
  /**
   * Sets when unbonded coins become free, and is also what the offer tells as locked days.
   */
  unbondingDays: number;
  /** Who bonds less can't nominate, in coin units. */
  leastBond: string;
  /** Who has less earns nothing. */
  lowestNomination: string;
  validators: { name: string; address: string[]; estAPY: string }[];
}

/**
 * Sixteen targets are still accepted; the seventeenth is refused.
 */
const MOST_NOMINATIONS = 16;

/**
 * Keeps who has bonded what, for one network. `read` checks a call and returns the coin moves with
 * a `settle` function. The book changes only when `settle` runs, so a transaction that is refused
 * leaves no trace here.
 */
export class PolkadotStakes {
  readonly #rules: Rules;
  /**
   * An account that has never bonded has no `bonded` yet, which is why readers fall back to 0n.
   */
  readonly #book = new StakeBook<{ bonded: bigint }>();

  constructor(rules: Rules) {
    this.#rules = rules;
  }

  /** Throws the errors of the real pallet. */
  read(
    method: string,
    args: string[],
    targets: string[],
    from: string,
  ): Pick<AccountTransaction, 'moves' | 'settle'> {
    const { decimals, unbondingDays, leastBond } = this.#rules;
    const account = this.#book.of(from);
    // The `settle` functions below use this value as it was when the call was read. They have to
    // run before another call of the same account is read, or they would write an outdated sum.
    const bonded = account.bonded ?? 0n;
    // `nominate` has a list as its first argument, which is not a plain number and so gives 0n
    // instead of an error from BigInt.
    const amount = /^\d+$/.test(args[0] ?? '') ? BigInt(args[0] ?? 0) : 0n;
    const refuse = (name: string): never => {
      throw new Error(`Staking: ${name}`);
    };
    switch (method) {
      case 'bond':
      case 'bondExtra':
        // An account counts as bonded until its last unbonding coin has been withdrawn.
        if (method === 'bond' && (bonded || account.leaving.length)) refuse('AlreadyBonded');
        // Someone who has unbonded everything can still add coins, as long as some of them have
        // not been withdrawn.
        if (method === 'bondExtra' && !bonded && !account.leaving.length) refuse('NotStash');
        return {
          moves: [{ from, to: stakedBy(from), amount }],
          settle: () => {
            account.bonded = bonded + amount;
            // Added coins go to the same validators.
            const [first] = account.validators;
            // With 100 bonded and nominated, adding 20 makes both the bond and the nominated
            // amount 120. Without a nomination only the bond grows.
            if (first) first.amount += amount;
          },
        };
      case 'nominate':
        if (!bonded) refuse('NotController');
        // The rule is in coin units: '1' at 10 decimals means 10,000,000,000.
        if (bonded < toSmallestUnit(leastBond, decimals)) refuse('InsufficientBond');
        if (!targets.length) refuse('EmptyTargets');
        if (targets.length > MOST_NOMINATIONS) refuse('TooManyTargets');
        return {
          moves: [],
          settle: () => {
            // Replaces any earlier nomination. The whole bond is booked to the first target; the
            // others count only for the limit above.
            account.validators = [{ address: targets[0] ?? '', amount: bonded }];
          },
        };
      case 'chill':
        if (!bonded) refuse('NotController');
        return {
          moves: [],
          settle: () => {
            // The coins stay bonded. Without validators the minimum no longer applies, so after
            // this everything can be unbonded.
            account.validators = [];
          },
        };
      case 'unbond': {
        if (!bonded) refuse('NotController');
        // With 3 DOT bonded and a minimum of 1, a nominating account can unbond 2 but not 2.5.
        const left = bonded - amount;
        // An account that nominates validators has to keep the minimum bond.
        if (account.validators.length && left < toSmallestUnit(leastBond, decimals))
          refuse('InsufficientBond');
        return {
          moves: [{ from: stakedBy(from), to: leavingFrom(from), amount }],
          settle: () => {
            account.bonded = left;
            // The waiting time starts when the transaction is settled, and each unbonding keeps
            // its own date.
            account.leaving.push({ amount, free: Date.now() + unbondingDays * DAY });
          },
        };
      }
      case 'withdrawUnbonded': {
        // Adds up only the coins whose waiting time is over. If there are none, the call still
        // succeeds, without moves.
        const free = this.#book.freeOf(from).reduce((sum, leaving) => sum + leaving.amount, 0n);
        return {
          moves: free ? [{ from: leavingFrom(from), to: from, amount: free }] : [],
          settle: () => this.#book.takeFree(from),
        };
      }
      default:
        throw new Error(`${method} is not known here`);
    }
  }

  /**
   * An arrow function, because it is handed over as `network.stakes.of` without its object and
   * still needs `this`.
   */
  of = (ledger: Ledger): StakedCoin => ({
    offer: (): StakingOffer => ({
      stakeRule: {
        entryAmount: this.#rules.leastBond,
        lockedDays: this.#rules.unbondingDays,
        exclusive: { nominationLowest: this.#rules.lowestNomination },
      },
      validator: this.#rules.validators.map(validator => ({
        ...validator,
        lockedDays: this.#rules.unbondingDays,
        supportStake: true,
      })),
    }),
    // The reward belongs to the account, not to a validator. Telling it with each delegation
    // doesn't double it, since `nominate` books one validator at most.
    stakesOf: owner => {
      const { decimals } = this.#rules;
      const { bonded = 0n, validators, leaving, reward } = this.#book.of(owner);
      return {
        bonding: { amount: toCoinUnit(bonded, decimals) },
        delegations: validators.map(({ address, amount }) => ({
          validator: address,
          amount: toCoinUnit(amount, decimals),
          reward: toCoinUnit(reward, decimals),
          status: 'CONFIRMED',
        })),
        unbondings: leaving.map(one => tellLeaving(one, decimals)),
      };
    },
    // Rewards go to the account itself, day by day.
    passDays: (owner, days) =>
      payReward(ledger, owner, this.#book.passDays(owner, days, 12), this.#rules.decimals),
  });
}
