/*
 * Lists the customer's deposit accounts and, below them, the currencies that have none yet. The
 * lists complement each other: a currency leaves the lower one as soon as the store holds an
 * account in it. The hint about the next step comes ready from the page and stands above both.
 */
import type { ReactNode } from 'react';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { useVirtualAccounts } from '@/state/bridgeXyz';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { UncreatedFiatCurrenciesView, VirtualAccountsView } from './ProfileParts';

/** The currencies with accounts, and the planned ones. */
const CURRENCIES = [
  { name: BridgeFiatCurrency.USD, enabled: true },
  { name: BridgeFiatCurrency.EUR, enabled: true },
  { name: BridgeFiatCurrency.MXN, enabled: false },
  { name: BridgeFiatCurrency.SGD, enabled: false },
  { name: BridgeFiatCurrency.HK, enabled: false },
  { name: BridgeFiatCurrency.TWD, enabled: false },
];

interface Props {
  kycInfo: ReactNode;
  onCreateAccount: (currency: BridgeFiatCurrency) => void;
}

/** The accounts that take deposits, and the currencies without one. */
export function DepositsTab({ kycInfo, onCreateAccount }: Props) {
  const { navigate } = useBridgeXyzNavigation();
  const virtualAccounts = useVirtualAccounts();
  // With one account in USD, the lower list keeps EUR, which can be opened, and the four planned
  // currencies. An account in a currency outside CURRENCIES removes nothing from it.
  const created = virtualAccounts.map(({ fiatInfo }) => fiatInfo.currency);
  return (
    <>
      {kycInfo}
      {virtualAccounts.length > 0 && (
        <VirtualAccountsView
          virtualAccounts={virtualAccounts}
          onPressItem={virtualAccountId =>
            navigate(RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_DETAIL, { virtualAccountId })
          }
          onPressHistory={() => navigate(RouteName.BRIDGE_XYZ_VIRTUAL_ACCOUNT_HISTORY)}
        />
      )}
      <UncreatedFiatCurrenciesView
        showDescription={!virtualAccounts.length}
        fiatCurrencies={CURRENCIES.filter(({ name }) => !created.includes(name))}
        onPressItem={onCreateAccount}
      />
    </>
  );
}
