import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TokenChangeReserveNotEnoughError } from '@/chains/wallet/errors';
import { FromCoinBalanceNotEnoughError, FromMinCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SwapFailureAlert } from './SwapFailureAlert';

const { ETH, ADA, KAS } = CoinType;

test.each([
  [ETH, new FromCoinBalanceNotEnoughError('too little'), /0\.001\sETH is added to the amount/],
  [ETH, new FromMinCoinBalanceNotEnoughError('too little', ETH, '0.1', '0.001'), /0\.1\sETH must stay/],
  [ADA, new TokenChangeReserveNotEnoughError('tokens', '0.4', ADA), /You can send up to 0\.3988\sADA/],
  [KAS, new MassTooLargeError('88 at most'), /Send less at a time/],
])('%s, %s: an alert offers what can be paid', async (coinType, error, message) => {
  const useAmount = vi.fn();
  const payment = { fee: '0.001', remainder: '0.1', smallerAmount: '0.3988' };
  renderOnPhone(
    <WithStore>
      <SwapFailureAlert failure={{ error, coinType, payment }} onUseAmount={useAmount} onClose={() => {}} />
    </WithStore>,
  );
  expect(screen.getByRole('alertdialog').textContent).toMatch(message);
  fireEvent.click(await screen.findByRole('button', { name: /^Use 0.3988/ }));
  expect(useAmount).toHaveBeenCalledWith('0.3988');
});

test('an unknown fee is no part of the message', () => {
  const error = new FromCoinBalanceNotEnoughError('too little');
  renderOnPhone(
    <WithStore>
      <SwapFailureAlert failure={{ error, coinType: ETH, payment: {} }} onClose={() => {}} />
    </WithStore>,
  );
  screen.getByText('The network fee is added to the amount. Enter a little less.');
});
