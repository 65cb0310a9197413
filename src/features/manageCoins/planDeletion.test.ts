import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { DeletePrompt, type ManageRow, planDeletion } from './manageRows';

const { ADA, ETH, ETH_USDT, TRX } = CoinType;
const ADA_TOKEN = `${ADA}:f43a62fdc3965df486de8a0d32fe800963589c41b38946602a0dc535`;
const ROWS = [ADA, ADA_TOKEN, ETH, ETH_USDT, TRX].map(
  coinType => ({ walletId: coinType, enabled: true, item: { coinType } }) as ManageRow,
);

test.each<[CoinType, DeletePrompt, CoinType[]]>([
  [TRX, DeletePrompt.Confirm, [TRX]],
  [ETH_USDT, DeletePrompt.Confirm, [ETH_USDT]],
  [ETH, DeletePrompt.CannotDelete, []],
  [ADA, DeletePrompt.ConfirmCardano, [ADA, ADA_TOKEN]],
])('deleting %s: %s', (coinType, prompt, deleted) => {
  const row = ROWS.find(({ walletId }) => walletId === coinType) as ManageRow;
  const plan = planDeletion(row, ROWS);
  expect(plan.prompt).toBe(prompt);
  expect(plan.deleted.map(({ walletId }) => walletId)).toEqual(deleted);
});
