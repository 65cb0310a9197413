/*
 * Tests the estimate hook in a minimal form with real React state and a fake wallet. The wallet's
 * fees count up from 0.1, so the fee in a result tells which estimate it came from. With the
 * balance of 2, the first two estimates give maxima of 1.9 and 1.8. The tests press "Max" or the
 * button for the next step, then compare the returned raw data, the amount text and the number of
 * wallet calls.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import type { Wallet } from '@/chains/wallet/wallet';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { BigNumber } from '@/utils/decimal';
import { useEstimateUiTransferInfoUseCase } from './useEstimateUiTransferInfoUseCase';

const FROM = AddressEntityFactory.createAddressEntity(CoinType.ETH, 0, '0xaa', '2');

/** A form on a chain whose fee rises with every estimate. */
function openForm(decimals = 18, coinType: CoinType = CoinType.ETH) {
  // Counted per form, so each test starts at 0.1. The tenth estimate would be 0.10 and look like
  // the first, so a test must stay below that.
  let estimates = 0;
  // Has just the methods that the hook calls, hence the cast below. Those made with `vi.fn` can be
  // counted, or replaced for a single call.
  const wallet = {
    getMinCoinStandard: () => '0',
    getBalance: async () => FROM.balance,
    estimateTxFee: vi.fn(async (): Promise<TxFee> => {
      estimates += 1;
      return { amount: `0.${estimates}`, symbol: 'ETH' };
    }),
    estimateMaxAmount: vi.fn(async ({ fee }: RawData, { fromBalance }: { fromBalance: string }) =>
      new BigNumber(fromBalance).minus(fee?.amount ?? 0).toFixed(),
    ),
    validateTxInputs: vi.fn(async (_rawData: RawData) => {}),
  };
  // The amount text is state here, so what the hook writes into it comes back as input with the
  // next render, as in the real form.
  const { result } = renderHook(() => {
    const [amountText, setAmountText] = useState('');
    const [toAddress, setToAddress] = useState(`0x${'b'.repeat(40)}`);
    const [memoOrTag, setMemo] = useState('');
    const [isRevealed, setIsRevealed] = useState(false);
    const estimate = useEstimateUiTransferInfoUseCase({
      wallet: wallet as unknown as Wallet,
      request: {
        coinType,
        walletEntity: { symbol: 'ETH', decimals },
        selectedAddress: FROM,
        toAddress,
        amount: new BigNumber(amountText || 0),
        isRevealed,
        memoOrTag,
      },
      fromBalance: FROM.balance,
      amountText,
      setAmountText,
    });
    return { estimate, amountText, setToAddress, setMemo, setIsRevealed };
  });
  // `form` is the result holder, not its content. Tests must read `form.current` anew after each
  // change, or they would call functions of an old render.
  return { wallet, form: result };
}

const pressMax = async (form: ReturnType<typeof openForm>['form']) => {
  act(() => form.current.estimate.pressMaxButton());
  // The hook ignores a press for the next step while the maximum is pending, so without this wait
  // such a press would return undefined.
  await waitFor(() => expect(form.current.estimate.amount.isWaiting).toBe(false));
};

test('a payment of "Max" uses the estimate that its amount was calculated from', async () => {
  const { wallet, form } = openForm();
  await pressMax(form);
  expect(form.current.amountText).toBe('1.9');
  const rawData = await act(() => form.current.estimate.pressNextPromise());
  expect(rawData).toMatchObject({ fee: { amount: '0.1' }, amount: '1.9' });
  // A second estimate would be 0.2, and together with the amount of 1.9 it would exceed the
  // balance of 2.
  expect(wallet.estimateTxFee).toHaveBeenCalledOnce();
});

// Each change alters the request's key, so the maximum is looked for again: the second estimate is
// 0.2, and 2 − 0.2 = 1.8.
test.each<[string, CoinType, (form: ReturnType<typeof openForm>['form']['current']) => void]>([
  ['recipient', CoinType.ETH, form => form.setToAddress('0xcc')],
  ['comment', CoinType.TON, form => form.setMemo('Thanks')],
  ['published key', CoinType.XTZ, form => form.setIsRevealed(true)],
])('"Max" and its fee are calculated again for another %s', async (_what, coinType, change) => {
  const { form } = openForm(6, coinType);
  await pressMax(form);
  act(() => change(form.current));
  await waitFor(() => expect(form.current.amountText).toBe('1.8'));
  // Still 0.2, as the payment reuses the estimate behind the new maximum; a further one would be
  // 0.3.
  expect((await act(() => form.current.estimate.pressNextPromise()))?.fee?.amount).toBe('0.2');
});

test('"Max" is rounded down to the coin’s decimals', async () => {
  // With 0 decimals, 2 − 0.1 = 1.9 is cut to 1. Rounding to the nearest would give 2, which leaves
  // nothing for the fee.
  const { form } = openForm(0);
  await pressMax(form);
  expect(form.current.amountText).toBe('1');
});

test('"Max" of a token leaves what the chain says, and estimates no fee', async () => {
  const { wallet, form } = openForm(6, CoinType.XRP_RLUSD);
  wallet.estimateMaxAmount.mockResolvedValueOnce('1.99');
  await pressMax(form);
  expect(form.current.amountText).toBe('1.99');
  expect(wallet.estimateTxFee).not.toHaveBeenCalled();
});

test('the fee of a token’s "Max" is estimated at each press, as its amount doesn’t depend on it', async () => {
  const { form } = openForm(6, CoinType.ETH_USDT);
  await pressMax(form);
  // "Max" asked for no fee, so this press gets 0.1 and the next one 0.2.
  await act(() => form.current.estimate.pressNextPromise());
  expect((await act(() => form.current.estimate.pressNextPromise()))?.fee?.amount).toBe('0.2');
});

test('a second press is dropped while the first one runs', async () => {
  const { wallet, form } = openForm();
  // Both calls come from the same render, so a loading state couldn't stop the second one. The
  // hook's ref does, and the dropped press resolves to undefined.
  const fees = await act(() =>
    Promise.all([form.current.estimate.pressNextPromise(), form.current.estimate.pressNextPromise()]),
  );
  expect(fees.map(rawData => rawData?.fee?.amount)).toEqual(['0.1', undefined]);
  expect(wallet.validateTxInputs).toHaveBeenCalledOnce();
});

// Only an error of a kind that the hook doesn't list is wrapped, which adds the prefix to its
// message. The listed kinds keep their name and text.
test.each([
  ['a dead node', new Error('no answer'), 'InvalidFeeError', 'estimateTxFee >> no answer'],
  ['a refusal', new TransactionWouldFailError('reverted'), 'TransactionWouldFailError', 'reverted'],
  ['waiting funds', new UtxoPendingError('wait'), 'UtxoPendingError', 'wait'],
])('%s is shown as %s', async (_case, error, name, message) => {
  const { wallet, form } = openForm();
  wallet.estimateTxFee.mockRejectedValueOnce(error);
  await act(() => expect(form.current.estimate.pressNextPromise()).rejects.toMatchObject({ name, message }));
  // The same error is both thrown to the caller and kept for the form to show.
  expect(form.current.estimate.failedReason).toMatchObject({ name, message });
});

test('a refusal of the chain stops the transfer, and the next press begins anew', async () => {
  const { wallet, form } = openForm();
  wallet.validateTxInputs.mockRejectedValueOnce(new FromCoinBalanceNotEnoughError('too little'));
  await act(() => expect(form.current.estimate.pressNextPromise()).rejects.toThrow('too little'));
  // The refused press had already used 0.1. Without "Max" the fee is estimated at each press, so
  // 0.2 shows that the next one ran in full and wasn't blocked by the first.
  expect((await act(() => form.current.estimate.pressNextPromise()))?.fee?.amount).toBe('0.2');
  expect(form.current.estimate.failedReason).toBeUndefined();
});
