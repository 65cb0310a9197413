/*
 * Checks which simulated balance changes `requireNoMoreLeaves` accepts for an order of 1 SOL. Each
 * row's changes are returned by a stub in place of a wallet, so no network is asked. An accepted
 * row resolves to undefined, and a refused one rejects with `OrderMismatchError`.
 */
import { expect, test } from 'vitest';
import { SolDataType } from '@/chains/solana/solanaRawData';
import { type AssetChange, AssetChangeType } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';
import { requireNoMoreLeaves } from './rawDataMapper';

const { SOL } = CoinType;
const { Send, Receive } = AssetChangeType;

// For 1 SOL asked, 1.003 may leave but 8 may not. A second token is refused when it leaves, even
// if it's just 0.1, but not when it arrives.
test.each([
  ['the amount and a fee', [[SOL, '1.003', Send]], true],
  [
    'what arrives',
    [
      [SOL, '1', Send],
      ['SOL-token', '99', Receive],
    ],
    true,
  ],
  ['all there is', [[SOL, '8', Send]], false],
  [
    'another token as well',
    [
      [SOL, '1', Send],
      ['SOL-token', '0.1', Send],
    ],
    false,
  ],
] as const)('of 1 SOL that is swapped on Solana, a trial sees %s', async (_name, changes, isFine) => {
  // The cast is needed because the rows fill in just three fields of a change.
  const assetChanges = changes.map(
    ([coinType, amount, changeType]) => ({ coinType, amount, changeType }) as AssetChange,
  );
  const rawData = { coinType: SOL, dataType: SolDataType.sendSmartTransaction } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType: SOL } } } as ExchangeDomainData;
  const run = requireNoMoreLeaves({ simulateTx: async () => ({ assetChanges }) }, rawData, order);
  await (isFine ? expect(run).resolves.toBeUndefined() : expect(run).rejects.toThrow(OrderMismatchError));
});
