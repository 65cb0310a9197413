/*
 * Lists the customer's bank accounts and takes the pressed one on to the choice of the coin. The
 * accounts are fetched whenever the screen gains focus, which includes the return from the form
 * that adds one. A press first goes through the checks in payOut, which either open a dialog with
 * the reason for a refusal or navigate with the account's id.
 */
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { ApiRailCurrency } from '@/services/bankRamp/apiRecords';
import type { BridgeXyzExternalAccount } from '@/services/bankRamp/externalAccounts';
import { useGetExternalAccountsUseCase } from '@/services/bankRamp/loads';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { useAsk } from '@/ui/alert/useAsk';
import { IconButton } from '@/ui/button/IconButton';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { ProfileRow } from '../profile/ProfileParts';

/**
 * The constant assertion keeps the keys as literal types, so t can check them and refuse accepts
 * only the reasons listed here.
 */
const REFUSALS = {
  closed: {
    title: 'bridgeXyz_offramp_dialog_externalAccountDeactivated_title',
    message: 'bridgeXyz_offramp_dialog_externalAccountDeactivated',
  },
  // The bank would return the dollars, but the coins would already be gone.
  otherCurrency: {
    title: 'bridgeXyz_offramp_error_onlyDollars_title',
    message: 'bridgeXyz_offramp_error_onlyDollars',
  },
} as const;

/** Selects the bank account for a payout. */
export function BridgeXyzExternalAccountListScreen() {
  const { t } = useTranslation();
  const { navigate } = useBridgeXyzNavigation();
  const { data, isLoaded, loading, error, fetch } = useGetExternalAccountsUseCase(useCurrentCustomerId());
  const { ask, question } = useAsk();
  useScreenFocusEffect(isFocused => {
    if (isFocused) void fetch();
  });
  // One that was just added isn't in the old list.
  const isKnown = !!data.length || (isLoaded && !loading && !error);
  const add = () => navigate(RouteName.BRIDGE_XYZ_CREATE_OFFRAMP_EXTERNAL_ACCOUNT);
  // The dialog only informs: its answer isn't used, and the user stays on the list.
  const refuse = (reason: keyof typeof REFUSALS) => {
    const { title, message } = REFUSALS[reason];
    void ask({ title: t(title), message: t(message) });
  };
  // The order decides which reason is shown: an inactive account in another currency is reported
  // as closed, not as one in the wrong currency.
  const payOut = ({ id, active, currency }: BridgeXyzExternalAccount) => {
    if (!active) return refuse('closed');
    // Lowercased first, so the spelling of the account's currency doesn't matter.
    if (currency.toLowerCase() !== ApiRailCurrency.USD) return refuse('otherCurrency');
    // Only dollar accounts get this far, which is why the rail currency can be fixed here. The id
    // travels through the coin screen to the amount screen as externalId.
    navigate(RouteName.BRIDGE_XYZ_SELECT_OFFRAMP_COIN, {
      railCurrency: BridgeFiatCurrency.USD,
      externalId: id,
    });
  };
  return (
    <>
      <ListPage
        titleKey="bridgeXyz_offramp_accounts_title"
        headerEnd={<IconButton icon="plus" label={t('bridgeXyz_offramp_accounts_btn_add')} onPress={add} />}
        task={{ data: isKnown ? data : undefined, loading, error, fetch }}
        rowRenderer={({ item }) => (
          <ProfileRow
            picture="landmark"
            title={item.bankName}
            subtitle={[item.accountOwnerName, item.account && `•••• ${item.account.last4}`]
              .filter(Boolean)
              .join(' · ')}
            testID={`bank_account_${item.account?.last4}`}
            onPress={() => payOut(item)}
          />
        )}
        empty={
          <EmptyState
            icon="landmark"
            title={t('bridgeXyz_offramp_accounts_empty_title')}
            description={t('bridgeXyz_offramp_accounts_empty_des')}
            buttonText={t('bridgeXyz_offramp_accounts_btn_add')}
            testID="bank_account_add"
            onPress={add}
          />
        }
      />
      {question}
    </>
  );
}
