import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { EditAptosTxFeeModal } from '../../chains/aptos';
import { EditTxFeeView } from './EditTxFeeModal';

beforeAll(prepareDatabase);

test('a typed fee has at most the coin’s decimals', () => {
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

test('on Aptos, a typed fee is rounded to a whole gas price, which is signed', async () => {
  const setFeeInfo = vi.fn();
  const fee = { amount: '0.002', symbol: 'APT', gasLimit: '2000' };
  const rawData = { coinType: CoinType.APTOS, fromAddress: '', toAddress: '', amount: '1' };
  renderOnPhone(
    <Provider store={store}>
      <OverlayHost>
        <EditAptosTxFeeModal
          {...{ coinType: CoinType.APTOS, fee, rawData, setFeeInfo }}
          visible
          setVisible={() => {}}
          feeAccessibility={FeeAccessibility.BASED}
        />
      </OverlayHost>
    </Provider>,
  );
  fireEvent.change(await screen.findByLabelText('Fee'), { target: { value: '0.00215' } });
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(setFeeInfo).toHaveBeenCalledWith({ ...fee, amount: '0.00216' });
});
