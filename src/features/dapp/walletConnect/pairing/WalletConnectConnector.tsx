/*
 * Shows the wait between a scanned code or opened link and the dApp's request. usePairing does the
 * pairing, and the screen follows the shared connection state: a proposal leads on to the main
 * page, and a disconnected state swaps the spinner for an explanation with a button to scan again.
 * The explanation comes from the stored failure reason or, if that has no text of its own, from a
 * comparison of the phone's clock with the network time.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { networkNow } from '@/services/backend/networkTime';
import {
  ConnectFailedReason,
  ConnectOriginated,
  ConnectState,
  useWalletConnectConnectState,
  useWalletConnectFailedReason,
} from '@/state/walletConnect';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { DAY, MINUTE, now } from '@/utils/time';
import { useWalletConnectSupportedChains } from '../connect/useWalletConnectSupportedChains';
import { useWalletConnectNavigation } from '../useWalletConnectNavigation';
import { usePairing } from './usePairing';

/**
 * Reasons missing here fall through to the message about the phone's time or the timeout, so a new
 * reason needs an entry if it should have its own text.
 */
const REASONS: Partial<Record<ConnectFailedReason, TextKey>> = {
  [ConnectFailedReason.CONNECTING_URI_REPEAT]: 'WC2_0_error_usedCode',
  [ConnectFailedReason.M_CARD_NOT_SUPPORT]: 'WC2_0_error_cardChains',
  [ConnectFailedReason.CHAIN_ID_NOT_SUPPORT]: 'WC2_0_error_sorryQuendalionNotSupport',
};

/** If the phone's clock is minutes ahead or days behind, WalletConnect refuses it, and no code helps. */
function isPhoneTimeRefused(): boolean {
  // Positive if the phone is ahead of the network time, negative if it is behind.
  const ahead = now() - networkNow();
  // The limits are uneven: a phone three minutes ahead is refused, but one three hours behind
  // passes, as it is less than a day late.
  return ahead > 2 * MINUTE || ahead < -DAY;
}

function NotConnected() {
  const { t } = useTranslation();
  const navigation = useWalletConnectNavigation();
  const reason = useWalletConnectFailedReason();
  // The initialiser runs once when the failure appears, so the message can't change with later
  // renders while the user reads it.
  const [isTimeWrong] = useState(isPhoneTimeRefused);
  return (
    <EmptyState
      icon="unlink"
      title={t('WC2_0_title_notConnected')}
      description={t(REASONS[reason] ?? (isTimeWrong ? 'WC2_0_error_phoneTime' : 'WC2_0_error_timeout'))}
      buttonText={t('WC2_0_btn_scanAgain')}
      testID="walletConnect_scanAgain"
      onPress={() => navigation.replace(RouteName.WALLET_CONNECT_SCAN)}
    />
  );
}

/** Waits for the dApp's connection request after its code was scanned or its link opened. */
export function WalletConnectConnector() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const navigation = useWalletConnectNavigation();
  const { deeplinkUri, connectOriginated = ConnectOriginated.DEEP_LINK } =
    useRouteParams('WALLET_CONNECT_CONNECTOR');
  const { supportedCoinTypes } = useWalletConnectSupportedChains();
  usePairing({
    deeplinkUri,
    connectOriginated,
    supportedCoinTypes,
    // Replaces this screen, so that going back from the request doesn't return to a finished wait.
    onProposed: () => navigation.replace(RouteName.WALLET_CONNECT_MAIN),
  });
  // Every state other than DISCONNECTED shows the spinner, including those before pairing has
  // begun.
  const hasFailed = useWalletConnectConnectState() === ConnectState.DISCONNECTED;
  return (
    <BackgroundSafeAreaView>
      <BackHeader title="WalletConnect" onBackPressed={useGoBack()} />
      <View style={styles.page}>
        {hasFailed ? (
          <NotConnected />
        ) : (
          <LiveView style={styles.waiting} role="status">
            <ActivityIndicator size="large" color={colors.text3} />
            <Text color="text2" style={styles.centred}>
              {t('WC2_0_des_connecting')}
            </Text>
          </LiveView>
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  waiting: { alignItems: 'center', gap: space.m, paddingHorizontal: edge.text },
  centred: { textAlign: 'center' },
});
