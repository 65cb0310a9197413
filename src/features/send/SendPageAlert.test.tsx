/*
 * Draws the alert with one failure at a time and checks which advice it gives: the text, and
 * whether a second button leads on to the coin that pays the fee. The failures are built by hand,
 * except in the last test, which takes the one that the real validation throws. Rerendering with
 * other props stands for what happens on the page while the alert is open.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TokenChangeReserveNotEnoughError } from '@/chains/wallet/errors';
import {
  FromCoinBalanceNotEnoughError,
  FromMinCoinBalanceNotEnoughError,
  FromTokenBalanceNotEnoughError,
  TxValidationUtils,
} from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { InvalidFeeError, TransactionWouldFailError } from '@/coins/transactionErrors';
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
  // A changed return value of the getter tells nobody. The event announces it, as a browser would,
  // so both are set each time.
  fireEvent(window, new Event('offline'));
  // This same error object remains the prop while the phone reconnects below. SendPageAlert
  // compares errors by identity, so it keeps the offline state that it stored together with this
  // one.
  rerender(draw(new InvalidFeeError()));
  screen.getByText('You’re offline');
  connection.mockReturnValue(true);
  fireEvent(window, new Event('online'));
  screen.getByText('You’re offline');
  rerender(draw());
  // A new error object is stored with the connection state of its own moment, which is online by
  // now. So the same kind of failure is now explained by the fee.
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
  // The failure is of the same kind, but without "Max" the way out is a lower amount. The text
  // names the fee of 0.001, so that the user knows by how much.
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
  // The amount named is what must remain plus the fee: 0.00065024 + 0.00003 = 0.00068024. Naming
  // the fee alone would send the user off to add too little.
  expect(screen.getByRole('alertdialog').textContent).toMatch(
    /Not enough SOL for the fee.*costs about 0\.00068024\sSOL.*Add SOL to it first/,
  );
});

const { ETH, ETH_USDT, TRX_USDT, XRP_RLUSD, SOL, ADA } = CoinType;

// The link is expected where a token can't be sent because the coin that pays its fee is short. It
// isn't where the token itself is short, where the fee is unknown, or where the coin being sent
// pays its own fee: there, the link would lead to nothing that helps.
test.each<[string, Error, leadsOn: boolean]>([
  [ETH_USDT, new FromCoinBalanceNotEnoughError('too little'), true],
  ['CustomEvm=1234:0x1', new TransactionWouldFailError('', true), true],
  [TRX_USDT, new FromCoinBalanceNotEnoughError('too little'), true],
  [XRP_RLUSD, new FromMinCoinBalanceNotEnoughError('too little', XRP_RLUSD, '1', '0.00001'), true],
  [`${ADA}:1`, new TokenChangeReserveNotEnoughError('too little', '1.4', ADA), true],
  [ETH_USDT, new FromTokenBalanceNotEnoughError('too little'), false],
  [ETH_USDT, new InvalidFeeError(), false],
  [ETH, new FromCoinBalanceNotEnoughError('too little'), false],
  [SOL, new FromMinCoinBalanceNotEnoughError('too little', SOL, '0.001', '0.00003'), false],
])('%s, %s: the alert leads to what pays the fee: %s', (coinType, failedReason, leadsOn) => {
  const [onPress, clearFailedReason] = [vi.fn(), vi.fn()];
  const draw = (linkText?: string) => (
    <WithStore>
      <SendPageAlert
        {...{ coinType, failedReason, clearFailedReason, feeAmount: '0.001', remaingBalance: '0' }}
        closeAlert={clearFailedReason}
        link={linkText ? { linkText, onPress } : undefined}
      />
    </WithStore>
  );
  const { rerender } = renderOnPhone(draw('Receive it'));
  fireEvent.click(screen.getByText('Got it'));
  // "Got it" only clears the failure. The alert stays on screen even so, because the mock leaves
  // the failedReason prop as it is, and the link can still be clicked below.
  expect([clearFailedReason, onPress].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  const lead = screen.queryByText('Receive it');
  expect(!!lead).toBe(leadsOn);
  if (lead) fireEvent.click(lead);
  // The link clears the failure as well before it leads on, so the first count goes from 1 to 2
  // and the second from 0 to 1.
  expect([clearFailedReason, onPress].map(({ mock }) => mock.calls.length)).toEqual(
    leadsOn ? [2, 1] : [1, 0],
  );
  // The wallet doesn't have that coin.
  rerender(draw());
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('whoever sends too little reads how much is enough', () => {
  let refusal: Error | undefined;
  try {
    // 0.5 is below the minimum of 0.978370, so this throws. If it didn't, `refusal` would stay
    // undefined and the alert would have no failure to explain.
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
  // The minimum is shown without its trailing zero: 0.978370 becomes 0.97837.
  expect(screen.getByRole('alertdialog').textContent).toMatch(/The minimum is 0\.97837\sADA\./);
});
