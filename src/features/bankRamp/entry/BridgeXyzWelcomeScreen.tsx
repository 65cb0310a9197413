/*
 * Introduces deposits and payouts on two tabs, each with its text cards, a start button and a link
 * to the terms. The route's parameters choose the opening tab and name the source of the visit,
 * which goes into both the page view event and the store. The start button branches on whether a
 * customer ID is known. The link to the terms only dispatches an action; the sheet is drawn by
 * another component, which reads the store.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { loadCurrencies } from '@/services/bankRamp/loads';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { type BridgeXyzEnterSource, bridgeXyzActions, useCurrentCustomerId } from '@/state/bridgeXyz';
import { flowActions } from '@/state/flow';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LinkText } from '@/ui/link/LinkText';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { textStyle } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { BridgeXyzContentView } from '../shared/BridgeXyzContentView';
import { BridgeXyzOnOfframpTabContainer } from '../shared/BridgeXyzOnOfframpTabContainer';
import { Tabs } from '../tabs';
import { usePageViewedEvent } from '../usePageViewedEvent';
import { useIntroductions } from './introductions';

/** Introduces the bank ramp to new users. */
export function BridgeXyzWelcomeScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const goBack = useGoBack();
  // The screen can be opened without parameters; the tab and the source are then undefined.
  const { tab, enterSource } = useRouteParams(RouteName.BRIDGE_XYZ_WELCOME) ?? {};
  usePageViewedEvent(RouteName.BRIDGE_XYZ_WELCOME, ViewedEventName.BRIDGE_WELCOME_VIEW, {
    source: enterSource,
  });
  // Runs again if the source changes while the screen is mounted. An undefined source is
  // dispatched too, so the store is told of every visit and not only of those that name a source.
  useEffect(() => {
    dispatch(bridgeXyzActions.enterSourceChanged(enterSource as BridgeXyzEnterSource | undefined));
  }, [dispatch, enterSource]);
  // So that the terms have their fees as soon as they are opened.
  useMountEffect(() => void loadCurrencies().catch(() => {}));
  // Both pages get their own tab, which selects their texts and is handed on when a known customer
  // presses start.
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('bridgeXyz_profile_title_onrampOfframp')}
        backBtnType={HeaderBtnType.close}
        onBackPressed={goBack}
      />
      <BridgeXyzOnOfframpTabContainer
        defaultTab={tab}
        tabRouteMap={{
          [Tabs.Onramp]: <WelcomePage tab={Tabs.Onramp} />,
          [Tabs.Offramp]: <WelcomePage tab={Tabs.Offramp} />,
        }}
      />
    </BackgroundSafeAreaView>
  );
}

/**
 * One tab's page. A known customer goes to the profile, which opens with the same tab. Anyone else
 * is sent to create a customer first, and the tab isn't passed along.
 */
function WelcomePage({ tab }: { tab: Tabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { navigate } = useBridgeXyzNavigation();
  // An empty ID counts as unknown, just like a missing one.
  const isKnown = !!useCurrentCustomerId();
  // The hook builds the texts of both tabs, and the page picks its own afterwards, so no hook
  // depends on the tab.
  const texts = useIntroductions()[tab];
  return (
    <BridgeXyzContentView
      markdownTexts={texts}
      btnText={t('bridgeXyz_welcome_btn_start')}
      onPressedBtn={() =>
        isKnown
          ? navigate(RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE, { tab })
          : navigate(RouteName.BRIDGE_XYZ_CREATE_CUSTOMER)
      }
    >
      <LinkText
        text={t('bridgeXyz_welcome_terms')}
        style={{ textAlign: 'center' }}
        textStyle={textStyle.support}
        linkStyle={textStyle.support}
        onPressLink={() => dispatch(flowActions.bridgeXyzTermsOfUseModalShown())}
      />
    </BridgeXyzContentView>
  );
}
