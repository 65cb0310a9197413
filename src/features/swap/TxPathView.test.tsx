import { fireEvent, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test } from 'vitest';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import type { ExchangeDomainData } from './exchangeDomainData';
import { OrderFigures } from './OrderFigures';
import { TxPathView } from './TxPathView';

beforeAll(prepareDatabase);

const fromCurrency = { coinType: CoinType.ETH_USDT, symbol: 'USDT', name: 'Tether' };

function renderOrder({ crossChainFee = '', from = '', to = '0xb' }) {
  const feeInfo = { type: 'TX_FEE', fee: '0.001', crossChainFee, totalFiatFee: '' };
  const currencies = { fromCurrency, toCurrency: fromCurrency };
  const order = {
    swapInfo: { ...currencies, provider: 'One', toAmount: '1', transaction: { to: '0x1' } },
    quote: { ...currencies, feeInfo, providerInfo: { name: 'One' }, toAmount: '1', slippage: '1' },
    askedAmount: '1',
    fromAddresses: [{ address: from }],
    toAddress: to,
  } as unknown as ExchangeDomainData;
  renderOnPhone(
    <Provider store={store}>
      <TxPathView order={order} />
      <OrderFigures order={order} payment={{ coinType: fromCurrency.coinType, amount: '0' } as RawData} />
    </Provider>,
  );
}

test.each([
  ['', []],
  ['0', []],
  ['0.002', ['Plus about 0.002 ETH to reach the other network']],
])(
  'the order leaves the network’s fee to the confirmation, and names %j that leaves beside it',
  (crossChainFee, told) => {
    renderOrder({ crossChainFee });
    expect(screen.queryAllByText(/^Plus/).map(({ textContent }) => textContent.replace(/\s/g, ' '))).toEqual(
      told,
    );
  },
);

test('an order calls the user’s own addresses by their names, on its page and on the sheet', () => {
  const [first, second, friend] = ['1', '2', '3'].map(digit => `0x${digit.repeat(40)}`) as [
    string,
    string,
    string,
  ];
  getCardRepository().create('SW1');
  getCardRepository().markAsOnboarded('SW1', true);
  getWalletRepository().createWallets('SW1', [newTestWallet(CoinType.ETH, [first, second])]);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  renderOrder({ from: first, to: second });
  const names = screen.getAllByText(/^Ethereum \d$/);
  expect(names.map(({ textContent }) => textContent)).toEqual(['Ethereum 1', 'Ethereum 2', 'Ethereum 2']);
  const whole = () => screen.queryAllByText(/^0x1111 1111/).length;
  expect(whole()).toBe(0);
  fireEvent.click(screen.getByText('Ethereum 1'));
  expect(whole()).toBe(1);

  // An older file may have contacts without a name.
  const nameless = { id: '1', coinType: CoinType.ETH, address: friend, label: '' };
  store.dispatch(addressBookActions.contactAddressAdded(nameless));
  renderOrder({ to: friend });
  screen.getByText(/^0x3{6}/);
});
