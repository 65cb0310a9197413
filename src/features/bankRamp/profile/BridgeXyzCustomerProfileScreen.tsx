import { type ComponentProps, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { isBridgeXyzServiceActive } from '@/services/bankRamp/serviceWindow';
import { trackActionEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName, ViewedEventName } from '@/services/tracking/eventNames.table';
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
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LinkText } from '@/ui/link/LinkText';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { OldRows } from '@/ui/list/TaskList';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { RefreshControl } from '@/ui/refresh/RefreshControl';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { SECOND } from '@/utils/time';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { useIntroductions, useMemoSupportedOfframpTokens } from '../entry/introductions';
import { SunsetBridgeXyzBanner } from '../entry/SunsetNoticeProvider';
import { BridgeXyzContentView } from '../shared/BridgeXyzContentView';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';
import { BridgeXyzOnOfframpTabContainer } from '../shared/BridgeXyzOnOfframpTabContainer';
import { Tabs } from '../tabs';
import { usePageViewedEvent } from '../usePageViewedEvent';
import { useCustomerLoads } from './customerLoads';
import { KycInfoView, ProfileRow, UncreatedFiatCurrenciesView, VirtualAccountsView } from './ProfileParts';
import { UiKycInfoMapper } from './uiKycInfo';
import { useCustomerSteps } from './useCustomerSteps';

/** The currencies with accounts, and the planned ones. */
const CURRENCIES = [
  { name: BridgeFiatCurrency.USD, enabled: true },
  { name: BridgeFiatCurrency.EUR, enabled: true },
  { name: BridgeFiatCurrency.MXN, enabled: false },
  { name: BridgeFiatCurrency.SGD, enabled: false },
  { name: BridgeFiatCurrency.HK, enabled: false },
  { name: BridgeFiatCurrency.TWD, enabled: false },
];

/** While documents are being reviewed, check the result again after this time. */
const REVIEW_PAUSE_MS = 5 * SECOND;

/** The customer's accounts, for deposits and payouts. */
export function BridgeXyzCustomerProfileScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const { navigate, replace } = useBridgeXyzNavigation();
  const { tab: firstTab, enterSource } = useRouteParams(RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE) ?? {};
  const storedSource = useEnterSource();
  const customerId = useCurrentCustomerId();
  const profile = useCustomerProfile();
  const virtualAccounts = useVirtualAccounts();
  const externalAccounts = useExternalAccounts();
  const introductions = useIntroductions();
  const supportTokens = useMemoSupportedOfframpTokens();
  const [tab, setTab] = useState(firstTab ?? Tabs.Onramp);
  const [wasLoaded, setWasLoaded] = useState(false);
  const [isPulled, setIsPulled] = useState(false);
  const [introduced, setIntroduced] = useState<readonly Tabs[]>([]);
  const rulesRef = useCommonModalRef();
  const { ask, question } = useAsk();

  const { refresh, refreshCustomer, customerError, accountsError, bankAccountsError, isEurVaMigrated } =
    useCustomerLoads(customerId);
  const { showTosOrKycWebView, showCreateVaDisclaimerModal, sheets } = useCustomerSteps(refresh);
  const uiKycInfo = profile && UiKycInfoMapper.fromCustomerProfile(profile);
  // If there are no accounts to show, the page itself shows this error instead of an alert.
  const error = customerError ?? (uiKycInfo || virtualAccounts.length ? accountsError : undefined);
  useScreenFocusEffect(isFocused => {
    if (isFocused) void refresh().then(() => setWasLoaded(true));
  });
  useRepeatInSight(
    refreshCustomer,
    profile?.kycStatus === BridgeXyzKycStatus.UnderReview ? customerId : undefined,
    { pauseMs: REVIEW_PAUSE_MS, waitMs: REVIEW_PAUSE_MS },
  );
  usePageViewedEvent(RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE, ViewedEventName.BRIDGE_PROFILE_VIEW, {
    customer_id: customerId,
    kyc_status: profile?.kycStatus,
    tab,
    ...(tab === Tabs.Onramp && { va_fiat_type: virtualAccounts.map(({ fiatInfo }) => fiatInfo.currency) }),
    source: enterSource ?? storedSource,
  });

  const startPayout = () => {
    if (!customerId || !profile) return;
    trackActionEvent({
      eventName: ActionEventName.BRIDGE_PROFILE_START_OFFRAMP,
      currentRouteName: RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE,
      toRouteName: RouteName.BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST,
      extraProperties: { customer_id: customerId, kyc_status: profile.kycStatus },
    });
    navigate(RouteName.BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST);
  };

  const signOut = async () => {
    const yes = t('bridgeXyz_logoutAlert_btn');
    const [title, message] = [t('bridgeXyz_logoutAlert_title'), t('bridgeXyz_logoutAlert_content')];
    if (!(await ask({ title, message, yes }))) return;
    dispatch(bridgeXyzActions.resetState());
    replace(RouteName.BRIDGE_XYZ_WELCOME);
  };

  const kycInfo = uiKycInfo && (
    <KycInfoView uiKycInfo={uiKycInfo} onPressActionButton={showTosOrKycWebView} />
  );
  const created = virtualAccounts.map(({ fiatInfo }) => fiatInfo.currency);
  const onramp = (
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
        onPressItem={showCreateVaDisclaimerModal}
      />
    </>
  );
  // Existing payouts stay visible while the customer still has to submit documents.
  const offramp = (
    <View style={styles.rows}>
      {kycInfo ? (
        <View style={styles.info}>{kycInfo}</View>
      ) : (
        <>
          <LinkText
            style={styles.rules}
            text={t('bridgeXyz_offrampMain_des')}
            onPressLink={() =>
              rulesRef.current?.showModal({ title: t('bridgeXyz_profile_offramp_start_title') })
            }
          />
          <ProfileRow
            picture="arrow-up-right"
            title={t('bridgeXyz_profile_offramp_start_title')}
            subtitle={t('bridgeXyz_profile_offramp_start_subtitle', { supportTokens })}
            testID="bank_ramp_payout"
            onPress={startPayout}
          />
        </>
      )}
      <ProfileRow
        picture="history"
        title={t('bridgeXyz_profile_offramp_history_title')}
        subtitle={t('bridgeXyz_profile_offramp_history_subtitle')}
        testID="bank_ramp_payout_history"
        onPress={() => navigate(RouteName.BRIDGE_XYZ_LIQUIDATION_ADDRESS_HISTORY)}
      />
    </View>
  );

  const pageOf = (key: Tabs, accounts: readonly unknown[], failure: unknown, content: typeof onramp) => {
    const hasNone = !!profile && !uiKycInfo && !accounts.length;
    // It's unknown whether the customer has accounts, so don't show the introduction.
    if (hasNone && failure) return <FailedState onRetry={() => void refresh()} />;
    const isNew = hasNone && !introduced.includes(key);
    if (isNew && !wasLoaded) return <LoadingRows />;
    if (isNew) {
      return (
        <BridgeXyzContentView
          markdownTexts={introductions[key]}
          btnText={t(
            key === Tabs.Onramp
              ? 'bridgeXyz_profile_onramp_btn_start'
              : 'bridgeXyz_profile_offramp_btn_start',
          )}
          onPressedBtn={() => setIntroduced([...introduced, key])}
        />
      );
    }
    return (
      <ScrollView
        contentContainerStyle={styles.page}
        refreshControl={
          <RefreshControl
            refreshing={isPulled}
            onRefresh={() => {
              setIsPulled(true);
              void refresh().finally(() => setIsPulled(false));
            }}
          />
        }
      >
        <SunsetBridgeXyzBanner />
        {content}
      </ScrollView>
    );
  };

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
          [Tabs.Onramp]: pageOf(Tabs.Onramp, virtualAccounts, accountsError, onramp),
          [Tabs.Offramp]: pageOf(Tabs.Offramp, externalAccounts, bankAccountsError, offramp),
        }}
      />
      {error && <OldRows onRetry={() => void refresh()} />}
      {sheets}
      <BridgeXyzOfframpSupportedCurrencyModal modalRef={rulesRef} />
      <EurVaMigratedAlert visible={isEurVaMigrated} />
      {question}
    </BackgroundSafeAreaView>
  );
}

/** The rules of payouts, to read them again. */
function BridgeXyzOfframpSupportedCurrencyModal({
  modalRef,
}: Pick<ComponentProps<typeof CommonModal>, 'modalRef'>) {
  const [, rules = ''] = useIntroductions()[Tabs.Offramp];
  return <CommonModal modalRef={modalRef} contentElement={<BridgeXyzInfoMarkdown markdownText={rules} />} />;
}

/** Says once that the account in euros has new bank details. */
function EurVaMigratedAlert({ visible }: { visible: boolean }) {
  const { t } = useTranslation();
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

const useStyles = makeStyles(() => ({
  page: { gap: space.m, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l },
  rows: { marginHorizontal: -edge.card },
  info: { marginHorizontal: edge.card },
  rules: { paddingHorizontal: edge.text, paddingVertical: space.xs },
}));
