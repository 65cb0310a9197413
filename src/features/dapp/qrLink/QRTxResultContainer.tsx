/*
 * Shows a finished signature as a QR code. The container takes the code and the wallet's name from
 * the route, tracks the view and hands both to a view that knows nothing about navigation. Leaving
 * the page returns to the one with the two choices, not to the scanner.
 */
import type { QRHotWalletVendor } from '@/features/dapp/explore/explorerMenu';
import { useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RouteName } from '@/utils/routeName.table';
import { QrPage } from './QrPage';
import { useTrackViewEventsEffect } from './tracking';

export function QRTxResultContainer() {
  const { qrcode, walletType } = useRouteParams('QR_HOT_WALLET_QR_CODE_TX_CONFIRM');
  const navigation = useRootNavigation();
  useTrackViewEventsEffect({
    eventName: ViewedEventName.QR_HOT_WALLET_TX_SIGNED_VIEW,
    currentRouteName: RouteName.QR_HOT_WALLET_QR_CODE_TX_CONFIRM,
  });
  return (
    <QRTxResultView
      qrcode={qrcode}
      walletType={walletType}
      onPressDone={() => navigation.popTo(RouteName.QR_HOT_WALLET_MAIN, { walletType })}
    />
  );
}

/**
 * Navigation is hidden behind `onPressDone`, so the view can be rendered without a route.
 */
interface Props {
  qrcode: string;
  walletType: QRHotWalletVendor;
  onPressDone: () => void;
}

/** Shows the signature for the other wallet to scan. */
export function QRTxResultView({ qrcode, walletType, onPressDone }: Props) {
  const { t } = useTranslation();
  return (
    <QrPage
      title={t('qrLink_title_signed')}
      description={t('qrLink_des_signed', { wallet: walletType })}
      text={qrcode}
      onPressDone={onPressDone}
    />
  );
}
