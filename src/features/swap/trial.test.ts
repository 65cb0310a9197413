/*
 * Checks how `requireNoMoreLeaves` judges a simulated swap: by what leaves, by the rights that it
 * gives away, and by the reason if the simulation fails. Stubs supply the balance and the
 * simulation's result, so each test controls both. What leaves or is allowed beyond the order must
 * end in `OrderMismatchError`, while a failed simulation is translated into an error that tells
 * the user what is wrong.
 */
import { expect, test } from 'vitest';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { FailedSimulationError } from '@/chains/solana/connection';
import { SolDataType } from '@/chains/solana/solanaRawData';
import { type AssetChange, AssetChangeType } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import { FromMinCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderMismatchError } from './orderMismatch';
import { requireNoMoreLeaves } from './rawDataMapper';

const { SOL, ETH, ETH_USDT } = CoinType;
const { Send, Receive } = AssetChangeType;

/**
 * Gives the same balance whichever coin is asked for. `simulateTx` is added by each test.
 */
const holdsSol = (balance: string) => ({ getBalance: async () => balance, givesRights: () => false });

// The order asks for 1, and the transaction itself carries 0.2. So a token may leave together with
// 0.2 Ether, but not with 0.3, and 4 of the token are too many.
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
  // The first change decides which coin the order swaps, so each row must begin with the coin that
  // is paid.
  const [[coinType]] = changes;
  const dataType = coinType === SOL ? SolDataType.sendSmartTransaction : EthDataType.SmartContract;
  const rawData = { coinType, dataType, amount: '0.2' } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType } } } as ExchangeDomainData;
  // 9 is more than what leaves in any row, so a refusal isn't due to a balance that is too small.
  const wallet = { ...holdsSol('9'), simulateTx: async () => ({ assetChanges }) };
  const run = requireNoMoreLeaves(wallet, rawData, order);
  await (isFine ? expect(run).resolves.toBeUndefined() : expect(run).rejects.toThrow(OrderMismatchError));
});

test('an order that lets somebody take tokens later is refused', async () => {
  const rawData = { coinType: SOL, dataType: SolDataType.sendSmartTransaction } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType: SOL } } } as ExchangeDomainData;
  const allowances = [{ spender: 'thief', symbol: 'USDC', amount: '5' }];
  // There are no asset changes and `givesRights` is false, which leaves the allowance as the only
  // reason to refuse.
  const wallet = { ...holdsSol('9'), simulateTx: async () => ({ allowances, givesRights: false }) };
  await expect(requireNoMoreLeaves(wallet, rawData, order)).rejects.toThrow(OrderMismatchError);
});

// The same message can mean different things. With 1.0009 SOL, a swap of 1 SOL leaves too little,
// so the balance is blamed, but a token swap doesn't use up that SOL, so it is told as a failing
// transaction. With 0.0009 SOL, the token swap is short of SOL too. Slippage has nothing to do
// with the balance.
test.each([
  [SOL, '1.0009', 'insufficient lamports', FromMinCoinBalanceNotEnoughError],
  ['SOL:token', '0.0009', 'insufficient funds for rent', FromMinCoinBalanceNotEnoughError],
  ['SOL:token', '1.0009', 'insufficient lamports', TransactionWouldFailError],
  [SOL, '1.0009', 'slippage tolerance exceeded', TransactionWouldFailError],
])('a swap of 1 %s by an address with %s SOL fails with "%s"', async (coinType, held, reason, told) => {
  const rawData = { coinType, dataType: SolDataType.sendSmartTransaction } as unknown as RawData;
  const order = { askedAmount: '1', swapInfo: { fromCurrency: { coinType } } } as ExchangeDomainData;
  // The rejected promise is created only when the simulation is called, so it can't count as
  // unhandled before that.
  const wallet = { ...holdsSol(held), simulateTx: () => Promise.reject(new FailedSimulationError(reason)) };
  await expect(requireNoMoreLeaves(wallet, rawData, order)).rejects.toThrow(told);
});
