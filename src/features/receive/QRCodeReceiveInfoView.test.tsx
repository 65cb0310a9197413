import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { QRCodeReceiveInfoView } from './QRCodeReceiveInfoView';

beforeAll(async () => {
  await prepareDatabase();
  provideCustomEvms(getCustomEvmService());
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW1')));
});

const { DOT, ETH, LUNC, TRX_USDT } = CoinType;

test.each([
  // Exchanges send USDT over it, which nobody would see here.
  [DOT, 'DOT', 'Polkadot', 'Only send DOT to this address, over the Polkadot network.'],
  [ETH, 'ETH', 'Ethereum', 'Only send to this address over the Ethereum network.'],
  [TRX_USDT, 'USDT', 'Tron', 'Only send to this address over the Tron network.'],
  [LUNC, 'LUNC', 'Terra Classic', 'Only send to this address over the Terra Classic network.'],
])('what may come to an address: %s', (coinType, symbol, chainName, text) => {
  render(
    <NavigationContainer>
      <QRCodeReceiveInfoView
        address="address"
        coinType={coinType}
        symbol={symbol}
        chainName={chainName}
        isBelowNotice={false}
      />
    </NavigationContainer>,
    { wrapper: WithStore },
  );
  expect(screen.getByText(text, { exact: false })).toBeTruthy();
});
