import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { EditTxFeeView } from './EditTxFeeModal';

beforeAll(prepareDatabase);

test('a fee has no more decimals than its coin: nobody could sign it', () => {
  const onApply = vi.fn();
  render(
    <Provider store={store}>
      <EditTxFeeView
        coinType={CoinType.XRP}
        symbol="XRP"
        txFee="0.000012"
        onApply={onApply}
        onClose={() => {}}
      />
    </Provider>,
  );
  const field = screen.getByLabelText('Fee');
  fireEvent.change(field, { target: { value: '0.000015' } });
  fireEvent.change(field, { target: { value: '0.0000155' } });
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply).toHaveBeenCalledWith('0.000015');
});
