import { useEffect } from 'react';
import { CardDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { CardSigningView } from './CardSigningView';
import { useTitleKey } from './cardTexts.table';
import { getDetailItems } from './detailItems';
import { NfcSigning } from './NfcSigning';
import { SignErrorPanel } from './SignErrorPanel';
import { useAmountInfo } from './useAmountInfo';
import { SignStatus, useSignDataUseCase } from './useSignDataUseCase';

interface Props {
  coinType: CoinType;
  wallet: Wallet;
  /** The request as the user confirmed it. */
  rawData: RawData;
  /** What speaks against the request, if anything does. It may be found while the card is asked. */
  dangers: string;
  /** Nothing more is asked of a Bluetooth card. */
  onCardDone: () => void;
  onDataSigned: (signedData: string) => void;
  onDataSignError: (error: Error) => void;
  /** Returns to the confirmation. */
  onAuthenticatingCancel: () => void;
}

/**
 * Signs the confirmed request as soon as there is one. The software wallet is fast and needs no sheet. NFC
 * cards have no screen, and use their own sheet.
 */
export function CardSigningContainer(props: Props) {
  const { coinType, wallet, rawData, dangers, onDataSignError, onAuthenticatingCancel } = props;
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const latest = useLatestRef(props);
  const { signStatus, data, error, signDataFlow, cancelSigning, handleSignDataError } = useSignDataUseCase(
    wallet,
    onAuthenticatingCancel,
  );
  const { coin, amount, amountWithSymbol } = useAmountInfo(coinType, wallet, rawData);
  const cardDisplayType = wallet.getCardDisplayType(rawData);
  const titleKey = useTitleKey(cardDisplayType, wallet.getUiDisplayType(rawData));
  const transportType = wallet.getColdWalletTransportType();
  const isOnCard = transportType === ColdWalletTransportType.Bluetooth;
  const isOnPhone = !transportType;
  const isSigning = signStatus !== SignStatus.SIGNED && !error;

  useEffect(() => {
    if (transportType === ColdWalletTransportType.NFC) return;
    // After that, the card may be in use by the next attempt.
    let isLeft = false;
    signDataFlow(rawData)
      .catch(handleSignDataError)
      .finally(() => isLeft || latest.current.onCardDone());
    return () => {
      isLeft = true;
    };
  }, [rawData, transportType, signDataFlow, handleSignDataError, latest]);

  useEffect(() => {
    if (signStatus === SignStatus.SIGNED) latest.current.onDataSigned(data);
  }, [signStatus, data, latest]);

  const cancel = () => {
    cancelSigning();
    onAuthenticatingCancel();
  };
  const latestCancel = useLatestRef(cancel);
  useEffect(() => {
    // The network is asked before the key signs, and may be silent.
    if (isOnPhone) setLoading(isSigning, t('tx_loading_signing'), () => latestCancel.current());
  }, [isOnPhone, isSigning, setLoading, t, latestCancel]);

  return (
    <>
      <CardSigningView
        visible={isOnCard && isSigning}
        titleKey={titleKey}
        signStatus={signStatus}
        cardDisplayType={cardDisplayType}
        isUrgent={wallet.expiresSoon(rawData)}
        amountWithSymbol={amountWithSymbol}
        // A call that sends no coins has no amount. "0" would look like its price.
        hideAmountWithSymbol={cardDisplayType === CardDisplayType.Smart && !Number(amount)}
        dangers={dangers}
        detailItems={getDetailItems({ coinType, wallet, coinText: coin, cardDisplayType, rawData })}
        onCancel={cancel}
      />
      {transportType === ColdWalletTransportType.NFC && (
        <NfcSigning
          coinType={coinType}
          dangers={dangers}
          sign={holdCard => signDataFlow(rawData, holdCard)}
          onFailed={handleSignDataError}
          onCancel={onAuthenticatingCancel}
        />
      )}
      <SignErrorPanel error={error} onErrorCanceled={onDataSignError} />
    </>
  );
}
