/*
 * Shows either the customer's next step or the row that starts a payout, with the history below in
 * both cases. Starting chooses nothing here: it records an event and leads to the list of bank
 * accounts. The rules for payouts come from the introductions and open in a modal, so reading them
 * doesn't leave the tab.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { trackActionEvent } from '@/services/tracking/enteredEvents';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { useCurrentCustomerId, useCustomerProfile } from '@/state/bridgeXyz';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { LinkText } from '@/ui/link/LinkText';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { useIntroductions, useMemoSupportedOfframpTokens } from '../entry/introductions';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';
import { Tabs } from '../tabs';
import { ProfileRow } from './ProfileParts';

/** Starts a payout, and leads to the former ones, also while the customer still has to submit documents. */
export function PayoutsTab({ kycInfo }: { kycInfo: ReactNode }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { navigate } = useBridgeXyzNavigation();
  // The hint takes the place of the new payout, so the two are never shown together. The history
  // stays reachable because former payouts don't depend on the current state of the documents.
  return (
    <View style={styles.rows}>
      {kycInfo ? <View style={styles.info}>{kycInfo}</View> : <NewPayout />}
      <ProfileRow
        picture="history"
        title={t('bridgeXyz_profile_offramp_history_title')}
        subtitle={t('bridgeXyz_profile_offramp_history_subtitle')}
        testID="bank_ramp_payout_history"
        onPress={() => navigate(RouteName.BRIDGE_XYZ_LIQUIDATION_ADDRESS_HISTORY)}
      />
    </View>
  );
}

/** With its rules, to read them again. */
function NewPayout() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { navigate } = useBridgeXyzNavigation();
  const customerId = useCurrentCustomerId();
  const profile = useCustomerProfile();
  const supportTokens = useMemoSupportedOfframpTokens();
  // The rules are the second text of the introduction, and the first isn't needed here. If there
  // is no second one, the modal gets an empty text.
  const [, rules = ''] = useIntroductions()[Tabs.Offramp];
  const rulesRef = useCommonModalRef();
  // Names both the row and the modal with the rules.
  const title = t('bridgeXyz_profile_offramp_start_title');
  const start = () => {
    // The hint is also missing while no profile is loaded, so this row can be visible then. A
    // press does nothing until both the customer and the profile are there, and the event below
    // needs both.
    if (!customerId || !profile) return;
    trackActionEvent({
      eventName: ActionEventName.BRIDGE_PROFILE_START_OFFRAMP,
      currentRouteName: RouteName.BRIDGE_XYZ_CUSTOMER_PROFILE,
      toRouteName: RouteName.BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST,
      extraProperties: { customer_id: customerId, kyc_status: profile.kycStatus },
    });
    navigate(RouteName.BRIDGE_XYZ_EXTERNAL_ACCOUNT_LIST);
  };
  return (
    <>
      <LinkText
        style={styles.rules}
        text={t('bridgeXyz_offrampMain_des')}
        onPressLink={() => rulesRef.current?.showModal({ title })}
      />
      <ProfileRow
        picture="arrow-up-right"
        title={title}
        subtitle={t('bridgeXyz_profile_offramp_start_subtitle', { supportTokens })}
        testID="bank_ramp_payout"
        onPress={start}
      />
      <CommonModal modalRef={rulesRef} contentElement={<BridgeXyzInfoMarkdown markdownText={rules} />} />
    </>
  );
}

/**
 * The negative margin cancels the page's own, so that the rows reach its edges. The hint is a card
 * and gets the same margin back, which leaves it in line with the page.
 */
const useStyles = makeStyles(() => ({
  rows: { marginHorizontal: -edge.card },
  info: { marginHorizontal: edge.card },
  rules: { paddingHorizontal: edge.text, paddingVertical: space.xs },
}));
