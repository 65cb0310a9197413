/*
 * Joins the customer's profile, the accounts and the steps towards a new account on one page, with
 * a tab for deposits and one for payouts. The values come from the store, and the loads refresh
 * them on focus, on retry and after a step. The profile is turned into a hint about the next step.
 * Without such a hint the customer counts as accepted, and only then may a tab say that it has no
 * accounts. Sheets, alerts and the question before signing out belong to the page, not to a tab.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { isBridgeXyzServiceActive } from '@/services/bankRamp/serviceWindow';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import {
  bridgeXyzActions,
  useCurrentCustomerId,
  useCustomerProfile,
  useEnterSource,
  useExternalAccounts,
  useVirtualAccounts,
} from '@/state/bridgeXyz';
import { Alert } from '@/ui/alert/Alert';
import { useAsk } from '@/ui/alert/useAsk';
import { IconButton } from '@/ui/button/IconButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useScreenFocusEffect } from '@/ui/hooks/screenFocus';
import { useRepeatInSight, useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { OldRows } from '@/ui/list/TaskList';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { BridgeXyzOnOfframpTabContainer } from '../shared/BridgeXyzOnOfframpTabContainer';
import { Tabs } from '../tabs';
import { usePageViewedEvent } from '../usePageViewedEvent';
import { useCustomerLoads } from './customerLoads';
import { DepositsTab } from './DepositsTab';
import { PayoutsTab } from './PayoutsTab';
import { KycInfoView } from './ProfileParts';
import { ProfileTab } from './ProfileTab';
import { UiKycInfoMapper } from './uiKycInfo';
import { useCustomerSteps } from './useCustomerSteps';

/** While documents are being reviewed, check the result again after this time. */
const REVIEW_PAUSE_MS = 5 * SECOND;

/** The customer's accounts, for deposits and payouts. */
export function BridgeXyzCustomerProfileScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const { replace } = useBridgeXyzNavigation();
  // The screen can be opened without parameters. Then deposits are the first tab, and the stored
  // source is reported instead of the route's.
  const { tab: firstTab, enterSource } = useRouteParams(RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE) ?? {};
  const storedSource = useEnterSource();
  const customerId = useCurrentCustomerId();
  const profile = useCustomerProfile();
  const virtualAccounts = useVirtualAccounts();
  const externalAccounts = useExternalAccounts();
  // Used here only for the page event. The container gets firstTab itself and reports each press
  // through setTab.
  const [tab, setTab] = useState(firstTab ?? Tabs.Onramp);
  // Stays true once the first refresh has ended, so later ones don't count as a first load.
  const [wasLoaded, setWasLoaded] = useState(false);
  const { ask, question } = useAsk();

  const loads = useCustomerLoads(customerId);
  const { refresh, refreshCustomer, customerError, accountsError, bankAccountsError } = loads;
  // The callback returns the refresh, so whoever runs it can wait for the new data.
  const { showTosOrKycWebView, showCreateVaDisclaimerModal, sheets } = useCustomerSteps(() => {
    // Whoever reads again what they have just done would do it twice.
    loads.forgetCustomer();
    return refresh();
  });
  // Empty in two cases: there is no profile yet, or the profile needs no further step. isAccepted
  // below tells them apart.
  const uiKycInfo = profile && UiKycInfoMapper.fromCustomerProfile(profile);
  // If there are no accounts to show, the page itself shows this error instead of an alert.
  const error = customerError ?? (uiKycInfo || virtualAccounts.length ? accountsError : undefined);
  // Runs each time the screen gets the focus, so changes made on a screen above it show up on
  // return.
  useScreenFocusEffect(isFocused => {
    if (isFocused) void refresh().then(() => setWasLoaded(true));
  });
  const isInReview = profile?.kycStatus === BridgeXyzKycStatus.UnderReview;
  // Repeats only while the documents are being checked. In any other state the key is undefined,
  // which leaves nothing to repeat.
  useRepeatInSight(refreshCustomer, isInReview ? customerId : undefined, {
    pauseMs: REVIEW_PAUSE_MS,
    waitMs: REVIEW_PAUSE_MS,
  });
  // While the documents are being checked, the repeats above already read the customer again, so a
  // retry as well would double the requests.
  useRetryInSight(!isInReview && customerError, refreshCustomer);
  // The currencies of the accounts are added on the deposits tab only. On the other tab the spread
  // of false adds no field.
  usePageViewedEvent(RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE, ViewedEventName.BRIDGE_PROFILE_VIEW, {
    customer_id: customerId,
    kyc_status: profile?.kycStatus,
    tab,
    ...(tab === Tabs.Onramp && { va_fiat_type: virtualAccounts.map(({ fiatInfo }) => fiatInfo.currency) }),
    source: enterSource ?? storedSource,
  });

  const signOut = async () => {
    const yes = t('bridgeXyz_logoutAlert_btn');
    const [title, message] = [t('bridgeXyz_logoutAlert_title'), t('bridgeXyz_logoutAlert_content')];
    if (!(await ask({ title, message, yes }))) return;
    // The state is cleared only after the user has agreed. Then replace takes this screen off the
    // stack, so going back can't return to the profile of a customer who has signed out.
    dispatch(bridgeXyzActions.resetState());
    replace(RouteName.BRIDGE_XYZ_WELCOME);
  };

  // Until the customer is known again, a loading row holds the place of the hint. Otherwise a step
  // that was just completed would be offered once more.
  const kycInfo =
    uiKycInfo &&
    (loads.isCustomerKnown ? (
      <KycInfoView uiKycInfo={uiKycInfo} onPressActionButton={showTosOrKycWebView} />
    ) : (
      <LoadingRows count={1} />
    ));
  // A missing profile doesn't count as accepted. Without the first test, a customer who isn't
  // loaded yet would be told that there are no accounts.
  const isAccepted = !!profile && !uiKycInfo;
  const shared = { wasLoaded, refresh };

  // Each tab gets the failure of its own list. The row for retrying below the tabs covers the
  // customer and the deposit accounts, so a failure of the bank accounts appears in the payouts
  // tab alone.
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('bridgeXyz_profile_title_onrampOfframp')}
        backBtnType={HeaderBtnType.close}
        onBackPressed={goBack}
        rightComponent={
          // After the service has ended, users couldn't sign in again and reach their money.
          isBridgeXyzServiceActive() && (
            <IconButton icon="log-out" label={t('bridgeXyz_logoutAlert_btn')} onPress={signOut} />
          )
        }
      />
      <BridgeXyzOnOfframpTabContainer
        defaultTab={firstTab}
        onTabPressed={setTab}
        tabRouteMap={{
          [Tabs.Onramp]: (
            <ProfileTab
              {...shared}
              tab={Tabs.Onramp}
              hasNone={isAccepted && !virtualAccounts.length}
              failure={accountsError}
            >
              <DepositsTab kycInfo={kycInfo} onCreateAccount={showCreateVaDisclaimerModal} />
            </ProfileTab>
          ),
          [Tabs.Offramp]: (
            <ProfileTab
              {...shared}
              tab={Tabs.Offramp}
              hasNone={isAccepted && !externalAccounts.length}
              failure={bankAccountsError}
            >
              <PayoutsTab kycInfo={kycInfo} />
            </ProfileTab>
          ),
        }}
      />
      {error && <OldRows onRetry={() => void refresh()} />}
      {sheets}
      <EurVaMigratedAlert visible={loads.isEurVaMigrated} />
      {question}
    </BackgroundSafeAreaView>
  );
}

/** Says once that the account in euros has new bank details. */
function EurVaMigratedAlert({ visible }: { visible: boolean }) {
  const { t } = useTranslation();
  // Kept in this component, so the alert can appear again on a later visit. It is needed because
  // visible may stay true after the user has read the message.
  const [wasRead, setWasRead] = useState(false);
  return (
    <Alert
      isVisible={visible && !wasRead}
      title={t('bridgeXyz_virtualAccountDetail_updateAlert_title')}
      message={t('bridgeXyz_virtualAccountDetail_updateAlert_content')}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => setWasRead(true)}
    />
  );
}
