import { expect, test } from 'vitest';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { SolDataType } from '@/chains/solana/solanaRawData';
import { type AssetChange, AssetChangeType } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';
import { requireNoMoreLeaves } from './rawDataMapper';

const { SOL, ETH, ETH_USDT } = CoinType;
const { Send, Receive } = AssetChangeType;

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
  [
    'a token with its way to another chain',
    [
      [ETH_USDT, '1', Send],
      [ETH, '0.2', Send],
    ],
    true,
  ],
  ['more of a token than was asked for', [[ETH_USDT, '4', Send]], false],
  [
    'more Ether than goes along',
    [
      [ETH_USDT, '1', Send],
      [ETH, '0.3', Send],
    ],
    false,
  ],
] as const)('a swap of 1 coin or token is simulated as %s', async (_name, changes, isFine) => {
  const assetChanges = changes.map(
    ([coinType, amount, changeType]) => ({ coinType, amount, changeType }) as AssetChange,
  );
  const [[coinType]] = changes;
  const dataType = coinType === SOL ? SolDataType.sendSmartTransaction : EthDataType.SmartContract;
  const rawData = { coinType, dataType, amount: '0.2' } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType } } } as ExchangeDomainData;
  const wallet = { simulateTx: async () => ({ assetChanges }), givesRights: () => false };
  const run = requireNoMoreLeaves(wallet, rawData, order);
  await (isFine ? expect(run).resolves.toBeUndefined() : expect(run).rejects.toThrow(OrderMismatchError));
});

test('an order that lets somebody take tokens later is refused', async () => {
  const rawData = { coinType: SOL, dataType: SolDataType.sendSmartTransaction } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType: SOL } } } as ExchangeDomainData;
  const allowances = [{ spender: 'thief', symbol: 'USDC', amount: '5' }];
  const wallet = { simulateTx: async () => ({ allowances, givesRights: false }), givesRights: () => false };
  await expect(requireNoMoreLeaves(wallet, rawData, order)).rejects.toThrow(OrderMismatchError);
});
