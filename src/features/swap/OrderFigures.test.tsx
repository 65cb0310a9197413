/*
 * Checks when `OrderFigures` shows the "You pay" line. Each case renders an order that asks for
 * 0.5 with another payment, then reports whether the line is there.
 */
import { cleanup, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { renderInApp } from '@/features/sign/testing';
import { prepareDatabase } from '@/platform/database';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderFigures } from './OrderFigures';

beforeAll(prepareDatabase);

test('what is paid is left out only where the payment surely says the same', () => {
  const tell = (coinType: CoinType, amount: string) => {
    // Several cases run in one test. Without this, the earlier rendering would stay and
    // `getByText` would fail on two matches.
    cleanup();
    const toCurrency = { coinType: CoinType.BTC84, symbol: 'BTC' };
    const order = {
      askedAmount: '0.5',
      swapInfo: { fromCurrency: { coinType, symbol: 'X' }, toCurrency, toAmount: '1', provider: 'Tidepool' },
      quote: { toCurrency },
      toAddress: 'bc1q',
    } as unknown as ExchangeDomainData;
    renderInApp(<OrderFigures order={order} payment={{ coinType, amount } as RawData} />);
    // Proves that the figures were rendered, so that a missing "You pay" means it was left out.
    expect(screen.getByText('Arrives at')).toBeTruthy();
    return !!screen.queryByText('You pay');
  };
  // Equal as numbers, though the texts 0.50 and 0.5 differ.
  expect(tell(CoinType.ETH, '0.50')).toBe(false);
  // Its fee for another network is in the payment, too.
  expect(tell(CoinType.ETH, '0.501')).toBe(true);
  // For tokens the line stays whatever the amount, as the next case shows with an equal one.
  expect(tell(CoinType.ETH_USDT, '0')).toBe(true);
  expect(tell(CoinType.ETH_USDT, '0.5')).toBe(true);
  expect(tell(CoinType.SOL, '0.5')).toBe(true);
});
