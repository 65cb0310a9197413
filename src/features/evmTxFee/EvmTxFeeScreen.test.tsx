/*
 * Drives the fee editor through its rendered fields and its apply button, and looks at what
 * reaches `onApply`. The cases cover fees that must not be applied, the warning for a low gas
 * limit, the clean-up of a typed gas limit, prices kept without suggestions, and networks without
 * a fee. Each test calls `open` first, which renders the screen, selects a tab and returns the spy
 * for `onApply`.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { readEip1559Fee } from '@/services/fees/ethereumFees';
import { store } from '@/state/store';
import { EvmTxFeeScreen } from './EvmTxFeeScreen';

beforeAll(prepareDatabase);

/** Opens the editor without suggestions from the backend. */
function open(tab: 'Basic' | 'Advanced', network: Partial<ComponentProps<typeof EvmTxFeeScreen>> = {}) {
  // The props in `network` are spread last, so they replace the defaults below, as the test of the
  // free network does.
  const onApply = vi.fn();
  render(
    <Provider store={store}>
      <EvmTxFeeScreen
        apiTxFeeObj={readEip1559Fee()}
        coinType={CoinType.ETH}
        txFeeParams={{ gas: '21000', maxFeePerGas: '2000000000', maxPriorityFeePerGas: '1000000000' }}
        estimatedGas="21000"
        feeAccessibility={FeeAccessibility.BOTH}
        isEIP1559
        symbol="ETH"
        onApply={onApply}
        onClose={() => {}}
        {...network}
      />
    </Provider>,
  );
  // The tabs are rendered only if the basic and the advanced editor are both offered. Overriding
  // `feeAccessibility` with just one of them would make this lookup throw.
  fireEvent.click(screen.getByRole('tab', { name: tab }));
  return onApply;
}

test.each([
  ['Basic', 'Fee', '0'],
  // Less than one wei per unit of gas.
  ['Basic', 'Fee', '0.000000000000001'],
  ['Advanced', 'Gas limit', ''],
  ['Advanced', 'Gas limit', '0'],
  ['Advanced', 'Max fee', '0'],
] as const)(
  '%s: a %s of "%s" is never applied: it would hold up all later transactions',
  (tab, label, value) => {
    const onApply = open(tab);
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
    fireEvent.click(screen.getByTestId('apply_fee'));
    expect(onApply).not.toHaveBeenCalled();
  },
);

// The comparison is strict: 20999 is below the estimate of 21000 and warns, while 21000 itself
// doesn't.
test('a gas limit below the estimate may cost the fee for nothing, and the editor says so', () => {
  open('Advanced');
  const type = (value: string) => fireEvent.change(screen.getByLabelText('Gas limit'), { target: { value } });
  type('20999');
  screen.getByText(/need more gas/);
  type('21000');
  expect(screen.queryByText(/need more gas/)).toBeNull();
});

test.each([
  ['21000.5', '21000', '0x5208'],
  ['21,000', '21000', '0x5208'],
  ['1,500,000', '1500000', '0x16e360'],
])('a gas limit is a whole number: %s is %s', (keys, shown, applied) => {
  const onApply = open('Advanced');
  const field = screen.getByLabelText<HTMLInputElement>('Gas limit');
  fireEvent.change(field, { target: { value: '' } });
  // Keys arrive one at a time because the field may rewrite its text between them. Each key is
  // added to what the field shows by then.
  for (const key of keys) fireEvent.change(field, { target: { value: field.value + key } });
  // Leaving the field is what turns the text into a whole number.
  fireEvent.blur(field);
  expect(field.value).toBe(shown);
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply.mock.calls[0]?.[1].gas).toBe(applied);
});

// The applied values are hexadecimal wei: 0x77359400 is the 2000000000 that was passed in, and the
// empty tip reads as 0x0.
test('without suggested prices those of the transaction stay, and a deleted tip becomes zero', () => {
  const onApply = open('Advanced');
  fireEvent.change(screen.getByLabelText('Max priority fee'), { target: { value: '' } });
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply.mock.calls[0]?.[1]).toMatchObject({
    gas: '0x5208',
    maxFeePerGas: '0x77359400',
    maxPriorityFeePerGas: '0x0',
  });
});

test('on a free network that people have added, the fee is zero, and no error', () => {
  const txFeeParams = { gas: '21000', gasPrice: '0' };
  const onApply = open('Basic', { coinType: 'CustomEvm=5001', txFeeParams, isEIP1559: false });
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply).toHaveBeenCalled();
});
