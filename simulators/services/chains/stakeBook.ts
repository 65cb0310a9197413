/** Stakes on chains whose ledger only moves coins: who has staked what, rewards, and when coins become free. */
import { DAY } from '@/utils/time';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit } from '../nodes/units';

/** Amounts are in the smallest unit. */
export interface Leaving {
  amount: bigint;
  /** When it can be taken back, in milliseconds since 1970. */
  free: number;
}

export interface Staked {
  /** The validators, and the amount staked with each. */
  validators: { address: string; amount: bigint }[];
  leaving: Leaving[];
  /** Not paid out yet. */
  reward: bigint;
}

/** Staked and unbonding coins are kept in the ledger under made-up addresses that nobody can spend from. */
export const stakedBy = (owner: string): string => `${owner} staked`;
export const leavingFrom = (owner: string): string => `${owner} unstaked`;

export class StakeBook<More extends object = object> {
  readonly #accounts = new Map<string, Staked & Partial<More>>();

  of(owner: string): Staked & Partial<More> {
    const known = this.#accounts.get(owner);
    if (known) return known;
    const account = { validators: [], leaving: [], reward: 0n } as unknown as Staked & Partial<More>;
    this.#accounts.set(owner, account);
    return account;
  }

  /** The coins that can be withdrawn now. */
  freeOf = (owner: string): Leaving[] => this.of(owner).leaving.filter(({ free }) => free <= Date.now());

  takeFree(owner: string): void {
    const account = this.of(owner);
    account.leaving = account.leaving.filter(({ free }) => free > Date.now());
  }

  /** Shortens the locks by this many days. Coins staked with validators earn `apy` percent a year. */
  passDays(owner: string, days: number, apy: number): bigint {
    const account = this.of(owner);
    for (const leaving of account.leaving) leaving.free -= days * DAY;
    const earning = account.validators.reduce((sum, { amount }) => sum + amount, 0n);
    const reward = (earning * BigInt(Math.round(apy * 100)) * BigInt(days)) / 3_650_000n;
    account.reward += reward;
    return reward;
  }
}

/** Unbonding coins in the backend's format. */
export const tellLeaving = ({ amount, free }: Leaving, decimals: number) => ({
  amount: toCoinUnit(amount, decimals),
  expiration: String(Math.floor(free / 1000)),
  status: free <= Date.now() ? 'Unlock' : 'lock',
});

/** Money from the network, for who has earned it. */
export const payReward = (ledger: Ledger, owner: string, amount: bigint, decimals: number): void => {
  if (amount > 0n) ledger.fund(owner, toCoinUnit(amount, decimals));
};
