/*
 * Renders the amount screen for a wallet with a hidden and an open address and checks that only
 * the open one is shown. The database and the store are really filled, once before the test, while
 * navigation and usePayout are replaced.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { BridgeXyzCreateOfframpLiquidationAddressScreen } from './BridgeXyzCreateOfframpLiquidationAddressScreen';

const coinType = CoinType.ETH_USDT;
// Vitest lifts this call above the imports. That works because coinType is read only when
// useRouteParams is called, by which time the constant exists.
vi.mock('@/features/navigation/hooks', async original => ({
  ...(await original<object>()),
  useGoBack: () => () => {},
  useRouteParams: () => ({ railCurrency: BridgeFiatCurrency.USD, coinType, externalId: 'a1' }),
}));
// With an empty object the payout is neither busy nor prepared, so no preview is drawn.
vi.mock('./usePayout', () => ({ usePayout: () => ({}) }));

const { createAddressEntity } = AddressEntityFactory;
/**
 * Holds 900 against the 50 of the open address, so a choice by balance alone would pick it and
 * fail the test.
 */
const HIDDEN = createAddressEntity(coinType, 0, '0xAb5801a7D398351b8bE11C439e05C5B3259aeC9B', '900', true);
const OPEN = createAddressEntity(coinType, 1, '0x4E9ce36E442e55EcD9025B9a6E0D88485d628A67', '50');

// The database has to be ready before the wallet is written. The dollar option is needed too:
// without terms the screen would stay at its loading rows.
beforeAll(async () => {
  await prepareDatabase();
  getWalletRepository().createWallets('SW1', [newTestWallet(coinType, [], { addresses: [HIDDEN, OPEN] })]);
  store.dispatch(currentCardActions.cardSwitched('SW1'));
  const fees = { hot: 1, cold: 1 };
  const option = { chain: 'ethereum', symbol: 'usdt', coinType, minimumTransactionAmount: 1 };
  store.dispatch(
    bridgeXyzActions.offrampCurrenciesMapChanged({
      usd: [{ ...option, feePercentMap: fees, developerFeePercent: 1 }],
    }),
  );
});

test('a payout doesn’t start from a hidden address', () => {
  // The provider draws its children only once it knows the insets, and no native layout reports
  // them here.
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  const { container } = render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <OverlayHost>
        <NavigationContainer>
          <BridgeXyzCreateOfframpLiquidationAddressScreen />
        </NavigationContainer>
      </OverlayHost>
    </SafeAreaProvider>,
    { wrapper: WithStore },
  );
  // Addresses may be shown shortened, so only their ends are compared. This check also proves that
  // the form was drawn; otherwise the next one would pass on an empty screen.
  expect(container.textContent).toContain(OPEN.address.slice(-4));
  expect(container.textContent).not.toContain(HIDDEN.address.slice(-4));
});
