/*
 * Reads a QR code with the camera and passes it on to the screen that handles it. Each text goes
 * through scanQRCode, which reports a usable one to onScanSuccess or sets an error that replaces
 * the hint. A payment link opens the payment screen, and other accepted codes open the connector.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { QRCodeCamera } from '@/features/qrScan/QRCodeCamera';
import { ConnectOriginated } from '@/state/walletConnect';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveText } from '@/ui/status/Live';
import { edge, space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { useWalletConnectNavigation } from '../useWalletConnectNavigation';
import { isPaymentLink } from './pairingUri';
import { UnknownCodeError, useScanQRCodeUseCase } from './useScanQRCodeUseCase';

/** Scans the QR code of a dApp or a shop. */
export function WalletConnectScan() {
  const { t } = useTranslation();
  const root = useRootNavigation();
  const navigation = useWalletConnectNavigation();
  const goBack = useGoBack();
  // A ref, because a change counts at once for the next scan, without waiting for a render.
  const isRead = useRef(false);
  const { scanQRCode, error } = useScanQRCodeUseCase({
    async onScanSuccess(text) {
      // The camera still scans during the closing animation.
      if (isRead.current) return;
      // Set before the await below. Otherwise a second scan of the same code could pass the check
      // while isPaymentLink is still running, and navigate twice.
      isRead.current = true;
      // The payment screen is opened through the root navigation, the connector through that of
      // WalletConnect.
      if (await isPaymentLink(text)) root.replace(RouteName.WALLET_CONNECT_PAY, { paymentLink: text });
      else
        navigation.replace(RouteName.WALLET_CONNECT_CONNECTOR, {
          deeplinkUri: text,
          connectOriginated: ConnectOriginated.QR_CODE,
        });
    },
  });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title="WalletConnect" onBackPressed={goBack} />
      <LiveText variant="support" color={error ? 'error' : 'text3'} role="status" style={styles.hint}>
        {error instanceof UnknownCodeError
          ? t('WC2_0_error_unknownCode')
          : (error?.message ?? t('WC2_0_des_scan'))}
      </LiveText>
      <QRCodeCamera onScanCompleted={text => void scanQRCode(text.trim())} />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  // Space for two lines, so that nothing moves when the text changes.
  hint: { minHeight: 60, paddingHorizontal: edge.text, paddingVertical: space.s, textAlign: 'center' },
});
