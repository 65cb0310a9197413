/*
 * Turns a scanned signing request into a QR code that holds the signature. Camera text goes to
 * `scanQRCode`, which hands a decoded request to `sign`; there it is mapped to raw data, compared
 * with the scanned bytes, signed and encoded, and then the result page opens. An error thrown in
 * `sign` goes to `fail`, while a missing signature resumes scanning. The text above the camera is
 * the error if there is one, otherwise the progress or a hint.
 */
import { StyleSheet, View } from 'react-native';
import { RawDataMapper } from '@/chains/ethereum/qrRequests';
import { UnreadableRequestError } from '@/chains/wallet/errors';
import { CoinType } from '@/coins/coinType.table';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { QRCodeCamera } from '@/features/qrScan/QRCodeCamera';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { useCardIdV2 } from '@/state/currentCard';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveText } from '@/ui/status/Live';
import { edge, space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import {
  ContractCreationError,
  DecodeErrorMessage,
  type EthSignRequest,
  encodeEthSignature,
  requireSameBytes,
  UnknownChainError,
} from './ethSignRequest';
import { TrackingDataMapper } from './tracking';
import { useScanQRCodeUseCase } from './useScanQRCodeUseCase';

/** Scans the other wallet's request, signs it and opens the result. Nothing is sent from here. */
export function QRHotWalletScan() {
  const { t } = useTranslation();
  const { walletType } = useRouteParams('QR_HOT_WALLET_SCAN');
  const navigation = useRootNavigation();
  // Besides the function that signs, the hook returns an `element`, which has to be rendered on
  // this page.
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.ETH,
    defaultTrackingData: { serviceType: TrackingDataMapper.mapServiceTypeByWalletType(walletType) },
    isBlockSendTx: true,
    // The other wallet has already set the fee. A change would make the signature useless.
    canModifyTxFee: false,
  });
  const cardId = useCardIdV2();
  // `resume` and `fail` come from the hook below, which itself needs `sign`. The circle works
  // because `sign` only runs after a scan, when both constants have been assigned.
  const sign = async (request: EthSignRequest) => {
    const { txData } = request;
    const rawData = RawDataMapper.mapFromTxData(txData, walletType);
    // Has to come before signing. It throws if the mapped transaction would encode to other bytes
    // than the scanned ones, so the user isn't asked for a signature that the other wallet can't
    // use.
    requireSameBytes(request, rawData);
    const signed = await signAndSend(rawData, {
      coinType: txData.coinType,
      // A copy of the card may be the only one that lists this address.
      cardId,
      defaultTrackingData: TrackingDataMapper.mapTrackingData(txData, walletType),
    });
    // A missing result isn't treated as an error. Scanning resumes, and no result page opens
    // without a signature.
    if (!signed) return resume();
    const qrcode = await encodeEthSignature(request, signed.signedData);
    navigation.navigate(RouteName.QR_HOT_WALLET_QR_CODE_TX_CONFIRM, { qrcode, walletType });
  };
  const { scanQRCode, isScanActive, error, progress, resume, fail } = useScanQRCodeUseCase({
    // The promise of `sign` isn't awaited, so its rejection must be caught here. Otherwise it
    // would be unhandled, and the page would show nothing.
    onScanSuccess: request => void sign(request).catch(fail),
    onScanFailed: () => {},
  });
  const describe = (failure: Error): string => {
    if (failure.message === DecodeErrorMessage.UNKNOWN_QR_CODE_FORMAT) return t('qrLink_error_unknown');
    if (failure instanceof ContractCreationError) return t('browser_toast_noContracts', { site: walletType });
    if (failure instanceof UnreadableRequestError) return t('tx_des_unreadableRequest');
    const isOfUnknownChain = failure instanceof UnknownChainError;
    // The message of `UnknownChainError` is in English, so it is replaced: for chain 12345, the
    // reason is the translated word for a network followed by 12345. Errors of other kinds show
    // their own message.
    const reason = isOfUnknownChain ? `${t('cmm_network')} ${failure.chainId}` : failure.message;
    return t('qrLink_error_other', { reason });
  };
  // The progress is a fraction: 0.375 is shown as 38. Both undefined and 0 lead to the general
  // hint.
  const hint = progress
    ? t('qrLink_des_progress', { num: Math.round(progress * 100) })
    : t('qrLink_des_scanning', { wallet: walletType });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('qrLink_title_scan')} onBackPressed={useGoBack()} />
      <LiveText variant="support" color={error ? 'error' : 'text3'} role="status" style={styles.hint}>
        {error ? describe(error) : hint}
      </LiveText>
      <View style={styles.camera}>
        {isScanActive && <QRCodeCamera onScanCompleted={text => void scanQRCode(text.trim())} />}
      </View>
      {element}
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  hint: { minHeight: 60, paddingHorizontal: edge.text, paddingVertical: space.s, textAlign: 'center' },
  camera: { flex: 1 },
});
