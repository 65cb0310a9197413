/** Energy that others have lent. It is used up, and comes back within a day. */
interface Energy {
  limit: number;
  used: number;
}

const lent = new Map<string, Energy>();

export const tronEnergy = {
  /** What is taken back takes its share of the used energy with it. */
  lend(address: string, amount: number): void {
    const { limit, used } = tronEnergy.of(address);
    const left = amount < 0 ? (limit + amount) / limit : 1;
    lent.set(address, { limit: limit + amount, used: Math.round(used * left) });
  },

  of: (address: string): Energy => lent.get(address) ?? { limit: 0, used: 0 },

  /** Returns the missing amount. */
  use(address: string, amount: number): number {
    const { limit, used } = tronEnergy.of(address);
    const taken = Math.max(0, Math.min(amount, limit - used));
    lent.set(address, { limit, used: used + taken });
    return amount - taken;
  },
};
