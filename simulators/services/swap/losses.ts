/** Prices that fall after an offer, and tokens that keep a part of each trade. */
export interface Loss {
  chain: string;
  /** Whose swaps bring less. Those of others don't change. */
  address: string;
  /** In percent, of the first price. Providers know it from now on. */
  fall?: number;
  /** In percent. No provider knows it: only the contract finds out. */
  tax?: number;
}

const losses = new Map<string, Loss>();

export const noteLoss = (loss: Loss): void => void losses.set(loss.address.toLowerCase(), loss);

/** What the market still pays, as a part of the first price. */
export const findPriceShare = (address = ''): number =>
  1 - (losses.get(address.toLowerCase())?.fall ?? 0) / 100;
