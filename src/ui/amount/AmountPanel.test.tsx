/*
 * Checks what the panel and its coin button tell screen readers: the network as part of the
 * button's name, and an error as an alert. `draw` keeps the amount and the hint fixed, so the
 * tests vary only the coin and the error.
 */
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import { AmountInput } from '@/ui/input/AmountInput';
import { AmountPanel, CoinButton } from './AmountPanel';

const draw = (coinType: CoinType, symbol: string, error: string) => (
  <Provider store={store}>
    <AmountPanel
      title="You pay"
      currency={
        <CoinButton
          coinType={coinType}
          symbol={symbol}
          icon={null}
          label="Choose another coin"
          testID=""
          onPress={() => {}}
        />
      }
      amount={<AmountInput amount="700" />}
      error={error}
      hint="Network fee ≈ $ 7.15"
    />
  </Provider>
);

// ETH on Base has the same symbol as ETH elsewhere, so only the network in the name tells them
// apart.
test.each([
  [CoinType.TRX_USDT, 'USDT', 'USDT, TRON: Choose another coin'],
  [CoinType.BASE, 'ETH', 'ETH, Base: Choose another coin'],
  [CoinType.BTC, 'BTC', 'BTC, Bitcoin: Choose another coin'],
])('screen readers hear the network of %s', (coinType, symbol, name) => {
  render(draw(coinType, symbol, ''));
  expect(screen.getByRole('button', { name })).toBeTruthy();
});

test('an error is read when it comes, and marks the field. The hint in its place isn’t, and doesn’t', () => {
  const { rerender } = render(draw(CoinType.ETH, 'ETH', ''));
  const alert = screen.getByRole('alert');
  const field = screen.getByRole('textbox');
  // The attribute may be missing or "false" here. Both mean that the field is valid.
  expect(field.getAttribute('aria-invalid')).not.toBe('true');
  expect(alert.contains(screen.getByText(/^Network fee/))).toBe(false);
  // `alert` and `field` were found before the error. They have to be updated in place, because a
  // replaced element would fail the checks below.
  rerender(draw(CoinType.ETH, 'ETH', 'This address doesn’t have that much.'));
  expect(alert.textContent).toBe('This address doesn’t have that much.');
  expect(screen.queryByText(/^Network fee/)).toBeNull();
  expect(field.getAttribute('aria-invalid')).toBe('true');
});
