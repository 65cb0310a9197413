import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  FromCoinBalanceNotEnoughError,
  FromMinCoinBalanceNotEnoughError,
  TxValidationUtils,
} from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { InvalidFeeError } from '@/coins/transactionErrors';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SendPageAlert } from './SendPageAlert';

test('the alert about being offline stays once the phone is connected again', async () => {
  const connection = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const draw = (failedReason?: Error) => (
    <WithStore>
      <SendPageAlert
        coinType={CoinType.ETH}
        feeAmount="0"
        remaingBalance="0"
        failedReason={failedReason}
        clearFailedReason={() => {}}
        closeAlert={() => {}}
      />
    </WithStore>
  );
  const { rerender } = renderOnPhone(draw());
  fireEvent(window, new Event('offline'));
  rerender(draw(new InvalidFeeError()));
  screen.getByText('You’re offline');
  connection.mockReturnValue(true);
  fireEvent(window, new Event('online'));
  screen.getByText('You’re offline');
  rerender(draw());
  rerender(draw(new InvalidFeeError()));
  expect(screen.getByRole('alertdialog').textContent).toContain('We don’t know the network fee');
});

test('"Max" is only suggested where it can help', () => {
  const draw = (canTakeMax: boolean) => (
    <WithStore>
      <SendPageAlert
        coinType={CoinType.ETH}
        feeAmount="0.001"
        remaingBalance="0"
        failedReason={new FromCoinBalanceNotEnoughError('too little')}
        canTakeMax={canTakeMax}
        clearFailedReason={() => {}}
        closeAlert={() => {}}
      />
    </WithStore>
  );
  const { rerender } = renderOnPhone(draw(true));
  expect(screen.getByRole('alertdialog').textContent).toContain('tap Max');
  rerender(draw(false));
  expect(screen.getByRole('alertdialog').textContent).toMatch(
    /0\.001\sETH is added to the amount\. Enter a little less/,
  );
});

test('a token whose fee would leave too little of the coin: only more of the coin helps', () => {
  renderOnPhone(
    <WithStore>
      <SendPageAlert
        coinType="SOL:EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v"
        feeAmount="0.00003"
        remaingBalance="0.00065024"
        failedReason={
          new FromMinCoinBalanceNotEnoughError('too little', CoinType.SOL, '0.00065024', '0.00003')
        }
        clearFailedReason={() => {}}
        closeAlert={() => {}}
      />
    </WithStore>,
  );
  expect(screen.getByRole('alertdialog').textContent).toMatch(
    /Not enough SOL for the fee.*costs about 0\.00068024\sSOL.*Add SOL to it first/,
  );
});

test('whoever sends too little reads how much is enough', () => {
  let refusal: Error | undefined;
  try {
    TxValidationUtils.validateCoinSentAmount('0.5', '0.978370');
  } catch (error) {
    refusal = error as Error;
  }
  renderOnPhone(
    <WithStore>
      <SendPageAlert
        coinType={CoinType.ADA}
        feeAmount="0.17"
        remaingBalance="1"
        failedReason={refusal}
        clearFailedReason={() => {}}
        closeAlert={() => {}}
      />
    </WithStore>,
  );
  expect(screen.getByRole('alertdialog').textContent).toMatch(/The minimum is 0\.97837\sADA\./);
});
