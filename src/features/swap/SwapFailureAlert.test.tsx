import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TokenChangeReserveNotEnoughError } from '@/chains/wallet/errors';
import { FromCoinBalanceNotEnoughError, FromMinCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SwapFailureAlert } from './SwapFailureAlert';

test.each([
  new FromCoinBalanceNotEnoughError('too little'),
  new FromMinCoinBalanceNotEnoughError('too little', CoinType.ETH, '0.1', '0.001'),
])('%s: an alert offers what the balance can pay', async error => {
  const useAmount = vi.fn();
  renderOnPhone(
    <SwapFailureAlert
      failure={{ error, coinType: CoinType.ETH, payment: { fee: '0.001', remainder: '0.1' } }}
      balance="0.5"
      onUseAmount={useAmount}
      onClose={() => {}}
    />,
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Use 0.3988 ETH' }));
  expect(useAmount).toHaveBeenCalledWith('0.3988');
});

test('ADA that must stay with tokens isn’t part of what is offered', async () => {
  const useAmount = vi.fn();
  const error = new TokenChangeReserveNotEnoughError('tokens', '1859.13', CoinType.ADA);
  const failure = { error, coinType: CoinType.ADA, payment: { fee: '0.17' } };
  renderOnPhone(
    <SwapFailureAlert failure={failure} balance="1860.5" onUseAmount={useAmount} onClose={() => {}} />,
  );
  screen.getByText('Some ADA must stay');
  fireEvent.click(await screen.findByRole('button', { name: 'Use 1,859.13 ADA' }));
  expect(useAmount).toHaveBeenCalledWith('1859.13');
});

test('an unknown fee is no part of the message', () => {
  const error = new FromCoinBalanceNotEnoughError('too little');
  const failure = { error, coinType: CoinType.ETH, payment: {} };
  renderOnPhone(<SwapFailureAlert failure={failure} balance="0.5" onClose={() => {}} />);
  screen.getByText('The network fee is added to the amount. Enter a little less.');
});
