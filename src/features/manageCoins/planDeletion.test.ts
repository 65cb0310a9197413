/*
 * Checks the prompt and the deleted rows that `planDeletion` gives for plain coins, networks with
 * tokens, and Cardano tokens with and without a balance.
 */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import type { ManageRow } from './manageRows';
import { DeletePrompt, planDeletion } from './planDeletion';

const { ADA, ETH, ETH_USDT, TRX } = CoinType;
const ADA_TOKEN = `${ADA}:f43a62fdc3965df486de8a0d32fe800963589c41b38946602a0dc535`;
const FULL_TOKEN = `${ADA}:c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad`;
/**
 * The wallet id equals the coin type, so the table below can name expected rows by coin type.
 * `FULL_TOKEN` alone has a balance, which is what separates it from `ADA_TOKEN`.
 */
const ROWS = [ADA, ADA_TOKEN, FULL_TOKEN, ETH, ETH_USDT, TRX].map(
  coinType =>
    ({
      walletId: coinType,
      enabled: true,
      item: { coinType, balance: coinType === FULL_TOKEN ? '3' : '0' },
    }) as ManageRow,
);

// ETH is refused because ETH_USDT is among the rows, while TRX has no token here. ADA takes even
// the token with a balance along.
test.each<[CoinType, DeletePrompt, CoinType[]]>([
  [TRX, DeletePrompt.Confirm, [TRX]],
  [ETH_USDT, DeletePrompt.Confirm, [ETH_USDT]],
  [ETH, DeletePrompt.CannotDelete, []],
  [ADA, DeletePrompt.ConfirmCardano, [ADA, ADA_TOKEN, FULL_TOKEN]],
  [ADA_TOKEN, DeletePrompt.Confirm, [ADA_TOKEN]],
  [FULL_TOKEN, DeletePrompt.OfferHiding, []],
])('deleting %s: %s', (coinType, prompt, deleted) => {
  const row = ROWS.find(({ walletId }) => walletId === coinType) as ManageRow;
  const plan = planDeletion(row, ROWS);
  expect(plan.prompt).toBe(prompt);
  expect(plan.deleted.map(({ walletId }) => walletId)).toEqual(deleted);
});
