/*
 * Collects a new destination for an existing account and passes it to the page that verifies the
 * e-mail address. Nothing is saved here: the destination travels on together with the ids of the
 * account and its customer.
 */
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useCustomerProfile, useVirtualAccounts } from '@/state/bridgeXyz';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';
import { useNavigateToVerifyEmailForUpdateVirtualAccount } from '../bankRampNavigation';
import { DestinationForm } from './DestinationForm';

/** Changes the address that receives an account's deposits. A code from an e-mail confirms it. */
export function BridgeXyzEditVirtualAccountScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const verifyEmail = useNavigateToVerifyEmailForUpdateVirtualAccount();
  const { virtualAccountId } = useRouteParams(RouteName.BRIDGE_XYZ_EDIT_VIRTUAL_ACCOUNT);
  // Undefined as long as the store has no account with this id. The form needs both the account,
  // for its currency and customer, and the e-mail address, for the code. Until both exist, only
  // the header is shown.
  const account = useVirtualAccounts().find(({ id }) => id === virtualAccountId);
  const email = useCustomerProfile()?.email;
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('bridgeXyz_editVirtualAccount_title')} onBackPressed={goBack} />
      {account && email && (
        <DestinationForm
          railCurrency={account.fiatInfo.currency}
          description={t('bridgeXyz_editVirtualAccount_des')}
          buttonText={t('btn_next')}
          onSubmit={destination =>
            verifyEmail(email, { ...destination, virtualAccountId, customerId: account.customerId })
          }
        />
      )}
    </BackgroundSafeAreaView>
  );
}
