/*
 * Tests the selection of outputs in three ways: by fixed cases, against a search through all
 * combinations, and by its running time. Each goes through `select`, which turns plain numbers of
 * satoshi into outputs, with the rate in satoshi per byte. The random cases come from a fixed
 * seed, so a failure can be repeated.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { coinSelect } from './coinSelect';

const { BTC49, BTC86, BCH, DOGE } = CoinType;

const select = (coinType: CoinType, values: number[], amount: number, feeRate: number) =>
  coinSelect({
    coinType,
    utxos: values.map(value => ({ value: String(value) })),
    amount: BigInt(amount),
    feeRate: BigInt(feeRate),
  });

// In the third case, 2000 are left over. A transaction with change would cost 1660, and the
// remaining 340 are below the dust limit. So there is no change: 134 bytes cost 1340, and the
// other 660 are dust within the fee.
test.each<[CoinType, number[], number, number, inputs: number | undefined, number, number, number, number]>([
  // inputs, change, fee, size, dust
  [BTC49, [100_000], 50_000, 10, 1, 48_340, 1660, 166, 0],
  [BTC49, [30_000, 80_000], 100_000, 10, 2, 7440, 2560, 256, 0],
  [BTC49, [50_000], 48_000, 10, 1, 0, 2000, 134, 660],
  [BCH, [10_000], 20_000, 5, undefined, 0, 955, 191, 0],
  [DOGE, [5_000_000, 3_000_000], 6_000_000, 2, 2, 1_999_256, 744, 372, 0],
  [BTC86, [20_000], 10_000, 3, 1, 9538, 462, 154, 0],
  // The least that the network takes for a byte: a signature may be a byte longer.
  [DOGE, [5_000_000], 3_000_000, 1000, 1, 1_774_000, 226_000, 225, 0],
])('%s: %j pay %i at %i', (coinType, values, amount, rate, inputs, change, fee, vSize, dust) => {
  const found = select(coinType, values, amount, rate);
  expect(found.inputs?.length).toBe(inputs);
  expect([found.change, found.fee, found.vSize, found.dust].map(Number)).toEqual([change, fee, vSize, dust]);
});

/** The cheapest of all choices there are: each is spent whole. */
function findCheapest(values: number[], amount: number, rate: number): number {
  let cheapest = Number.POSITIVE_INFINITY;
  // Each bit of the number stands for one value. Counting from 1 leaves out the empty choice.
  for (let choice = 1; choice < 1 << values.length; choice += 1) {
    const chosen = values.filter((_, index) => choice & (1 << index));
    const left = chosen.reduce((sum, value) => sum + value, -amount);
    const feeOf = (outputs: number) => rate * Math.ceil(10.5 + 90.75 * chosen.length + 32 * outputs);
    // Change is worth an output only from 546 up; otherwise, all that is left becomes the fee.
    if (left >= feeOf(1)) cheapest = Math.min(cheapest, left - feeOf(2) >= 546 ? feeOf(2) : left);
  }
  return cheapest;
}

test('the selection is at most one input with its change dearer than the cheapest, and rarely dearer by an input', () => {
  let seed = 7;
  const next = (limit: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
  let dear = 0;
  for (let round = 0; round < 2000; round += 1) {
    const values = Array.from({ length: 6 }, () => 1000 + next(6000));
    const [amount, rate] = [3000 + next(15_000), 2 + next(8)];
    const { inputs, fee } = select(BTC49, values, amount, rate);
    // Some amounts exceed what the six values can pay.
    if (!inputs) continue;
    const more = (Number(fee) - findCheapest(values, amount, rate)) / rate;
    // One input takes about 91 bytes and the change 32, together 123.
    expect(more).toBeLessThanOrEqual(123);
    if (more > 91) dear += 1;
  }
  expect(dear).toBeLessThanOrEqual(2);
});

test('selecting from a thousand outputs takes less than a tenth of a second', () => {
  const values = Array.from({ length: 1000 }, (_, index) => 10_000 + ((index * 7919) % 50_000));
  const start = performance.now();
  // Even at 59,999 each, the highest value here, 334 outputs are needed.
  expect(select(BTC49, values, 20_000_000, 8).inputs?.length).toBeGreaterThan(300);
  expect(performance.now() - start).toBeLessThan(100);
});
