/*
 * Renders the account page against the real store and database and changes the account in place.
 * Each step dispatches one combination of customer status, account status, address and currency,
 * then checks what the page shows. Only navigation is mocked, so the ids in the mocks, the account
 * and the customer have to agree.
 */
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { BridgeXyzKycStatus, type CustomerInitializedPayload } from '@/services/bankRamp/customerProfile';
import { BridgeXyzAccountStatus, type BridgeXyzVirtualAccount } from '@/services/bankRamp/virtualAccounts';
import { bridgeXyzActions } from '@/state/bridgeXyz';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BridgeXyzVirtualAccountDetailScreen } from './BridgeXyzVirtualAccountDetailScreen';

// Vitest moves these mocks above the imports, so the page already receives them. The other hooks
// of the module stay real.
vi.mock('@/features/navigation/hooks', async original => ({
  ...(await original<object>()),
  useGoBack: () => () => {},
  // Must equal the `id` of the account below. Otherwise the page would only show loading rows, and
  // the checks for a hidden number would pass for the wrong reason.
  useRouteParams: () => ({ virtualAccountId: 'v1' }),
}));
// Here `navigate` is undefined, so the test can't press the edit button.
vi.mock('../bankRampNavigation', () => ({ useBridgeXyzNavigation: () => ({}) }));

const { Activated, Deactivated, Unknown } = BridgeXyzAccountStatus;
const { Active, Paused } = BridgeXyzKycStatus;

const WARNING = /No wallet on this phone has the address/;

test('a closed account hides its bank details, and an unknown payout address is warned of first', async () => {
  // The repositories below need the prepared database, and the page reads the wallets from it.
  await prepareDatabase();
  getCardRepository().create('QDU1');
  // The page looks for the address's owner among onboarded cards only. Without this line the first
  // address would bring up the warning.
  getCardRepository().markAsOnboarded('QDU1', true);
  // Stored with a capital letter, while the account uses `0xab`. The owner must be found despite
  // the different case.
  getWalletRepository().createWallets('QDU1', [newTestWallet(CoinType.ETH, ['0xAb'])]);
  renderOnPhone(
    <WithStore>
      <BridgeXyzVirtualAccountDetailScreen />
    </WithStore>,
  );
  // Puts one account into the store in place of the last and tells whether its bank number is
  // visible. Some calls ignore the result and only change the page for the checks after them.
  const isNumberShown = (
    kycStatus: BridgeXyzKycStatus,
    status: BridgeXyzAccountStatus,
    address = '0xab',
    currency = BridgeFiatCurrency.USD,
  ) => {
    const account: BridgeXyzVirtualAccount = {
      id: 'v1',
      status,
      customerId: 'c1',
      fiatInfo: { currency, currencyCode: 'GBP', bankAccountNumber: '123456789' },
      cryptoInfo: { symbol: 'usdt', chain: 'ethereum', coinType: CoinType.ETH_USDT, address },
      minimumTransactionAmount: 1,
      createdAt: '',
    };
    // `act` lets React finish rendering the new state before the query reads the page.
    act(() => {
      store.dispatch(
        bridgeXyzActions.customerInitialized({ customerId: 'c1', kycStatus } as CustomerInitializedPayload),
      );
      store.dispatch(bridgeXyzActions.virtualAccountsChanged([account]));
    });
    return !!screen.queryByText('123456789');
  };
  expect(isNumberShown(Active, Activated)).toBe(true);
  expect(screen.getByText('Arrives in Quendalion Uvo')).toBeTruthy();
  expect(screen.queryByText(WARNING)).toBeNull();
  isNumberShown(Active, Activated, '0xcd');
  expect(screen.getByText(WARNING)).toBeTruthy();
  expect(isNumberShown(Active, Deactivated)).toBe(false);
  expect(isNumberShown(Active, Unknown)).toBe(false);
  // The account itself is activated here, so the customer's status alone hides the number.
  expect(isNumberShown(Paused, Activated)).toBe(false);

  // The title takes the currency's code from the account, so it still says GBP when the app
  // doesn't know the currency.
  isNumberShown(Active, Activated, '0xab', BridgeFiatCurrency.UNKNOWN);
  expect(screen.getByText('GBP account')).toBeTruthy();
  expect(screen.getByText(/Update the app/)).toBeTruthy();
});
