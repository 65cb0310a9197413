import { screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import type { ExchangeDomainData } from './exchangeDomainData';
import { TxPathView } from './TxPathView';

/** The real library only loads on a phone. */
vi.mock('expo-image', () => ({ Image: () => null }));

const fromCurrency = { coinType: CoinType.ETH_USDT, symbol: 'USDT', name: 'Tether' };

test.each([
  ['', []],
  ['0', []],
  ['0.002', ['Plus about 0.002 ETH to reach the other network']],
])(
  'the order leaves the network’s fee to the confirmation, and names %j that leaves beside it',
  (crossChainFee, told) => {
    const feeInfo = { type: 'TX_FEE', fee: '0.001', crossChainFee, totalFiatFee: '' };
    const order = {
      swapInfo: {
        fromCurrency,
        toCurrency: fromCurrency,
        provider: 'One',
        toAmount: '1',
        transaction: { to: '0x1' },
      },
      quote: {
        fromCurrency,
        toCurrency: fromCurrency,
        feeInfo,
        providerInfo: { name: 'One' },
        toAmount: '1',
        slippage: '1',
      },
      askedAmount: '1',
      fromAddresses: [],
      toAddress: '0xb',
    } as unknown as ExchangeDomainData;
    renderOnPhone(
      <Provider store={store}>
        <TxPathView order={order} />
      </Provider>,
    );
    expect(screen.queryAllByText(/^Plus/).map(({ textContent }) => textContent.replace(/\s/g, ' '))).toEqual(
      told,
    );
  },
);
