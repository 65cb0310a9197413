import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { FromCoinBalanceNotEnoughError } from '@/chains/wallet/validation';
import { CoinType } from '@/coins/coinType.table';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SwapFailureAlert } from './SwapFailureAlert';

test('when all of a coin is swapped, an alert offers the amount less the fee', async () => {
  const useAmount = vi.fn();
  const error = new FromCoinBalanceNotEnoughError('too little');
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
