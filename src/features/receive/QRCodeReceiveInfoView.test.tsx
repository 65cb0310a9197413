/*
 * Renders the receive view for several coins and checks the sentences that keep deposits from
 * getting lost: what may be sent to the address, and whether a tag or memo is needed. Both depend
 * on the coin type, partly through hooks that read the app's state, so the database, the custom
 * networks and a current card are set up once before.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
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
  // `void` drops the dispatched action, so `act` gets nothing back that it could wait for.
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW1')));
});

const { ATOM, DOT, ETH, LUNC, TON, TRX_USDT, XLM, XRP, XRP_RLUSD } = CoinType;

const show = (coinType: CoinType, symbol: string, chainName: string) =>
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

// Only DOT's sentence names the coin. The others hold tokens too, each for another reason:
// Ethereum is in the list of networks for custom tokens, USDT is a token itself, and LUNC is named
// in the view.
test.each([
  // Exchanges send USDT over it, which nobody would see here.
  [DOT, 'DOT', 'Polkadot', 'Only send DOT to this address, over the Polkadot network.'],
  [ETH, 'ETH', 'Ethereum', 'Only send to this address over the Ethereum network.'],
  [TRX_USDT, 'USDT', 'Tron', 'Only send to this address over the Tron network.'],
  [LUNC, 'LUNC', 'Terra Classic', 'Only send to this address over the Terra Classic network.'],
])('what may come to an address: %s', (coinType, symbol, chainName, text) => {
  show(coinType, symbol, chainName);
  expect(screen.getByText(text, { exact: false })).toBeTruthy();
});

test('who pays in from an exchange, which may ask for a tag or memo, reads that none is needed', () => {
  const isTold = (coinType: CoinType) => {
    // Unmounted after each coin, or the sentence of one would still be found for the next.
    const { unmount } = show(coinType, '', '');
    const told = screen.queryByText('No tag or memo is needed.');
    unmount();
    return !!told;
  };
  // The first six need a tag or memo, the last three don't. `filter` keeps the order, so a new
  // coin must go into its own group, and the 6 must follow.
  const coins = [XRP, XRP_RLUSD, XLM, TON, getTokenType(TON, 'EQCx'), ATOM, ETH, TRX_USDT, DOT];
  expect(coins.filter(isTold)).toEqual(coins.slice(0, 6));
});
