import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { InvalidFeeError } from '@/coins/transactionErrors';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SendPageAlert } from './SendPageAlert';

test('the alert about being offline stays once the phone is connected again', async () => {
  const connection = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const draw = (failedReason?: Error) => (
    <SendPageAlert
      coinType={CoinType.ETH}
      feeAmount="0"
      remaingBalance="0"
      failedReason={failedReason}
      clearFailedReason={() => {}}
      closeAlert={() => {}}
    />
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
