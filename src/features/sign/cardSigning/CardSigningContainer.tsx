import { useEffect } from 'react';
import { CardDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import type { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { type Signing, SignStatus } from '../signing';
import { CardSigningView } from './CardSigningView';
import { useTitleKey } from './cardTexts.table';
import { getDetailItems } from './detailItems';
import { NfcSigning } from './NfcSigning';
import { SignErrorPanel } from './SignErrorPanel';
import { useAmountInfo } from './useAmountInfo';
import { useSignDataUseCase } from './useSignDataUseCase';

interface Props {
  coinType: CoinType;
  signing: Signing;
  /** The request as the user confirmed it. */
  rawData: RawData;
  /** What speaks against the request, if anything does. It may be found while the card is asked. */
  dangers: string;
}

/** What is seen while the key signs. The software wallet is fast and needs no sheet. NFC cards have no screen, and use their own. */
export function CardSigningContainer({ coinType, signing, rawData, dangers }: Props) {
  const { wallet } = signing;
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const { signStatus, error, signDataFlow, cancelSigning, handleSignDataError } = useSignDataUseCase(signing);
  const { coin, amount, amountWithSymbol } = useAmountInfo(coinType, wallet, rawData);
  const cardDisplayType = wallet.getCardDisplayType(rawData);
  const titleKey = useTitleKey(cardDisplayType, wallet.getUiDisplayType(rawData));
  const transportType = wallet.getColdWalletTransportType();
  const isOnCard = transportType === ColdWalletTransportType.Bluetooth;
  const isOnPhone = !transportType;
  const isSigning = signStatus !== SignStatus.SIGNED && !error;

  useEffect(() => {
    // The network is asked before the key signs, and may be silent.
    if (isOnPhone) setLoading(isSigning, t('tx_loading_signing'), cancelSigning);
  }, [isOnPhone, isSigning, setLoading, t, cancelSigning]);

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
        onCancel={cancelSigning}
      />
      {transportType === ColdWalletTransportType.NFC && (
        <NfcSigning
          coinType={coinType}
          cardId={wallet.cardId}
          dangers={dangers}
          sign={signDataFlow}
          onFailed={handleSignDataError}
          onCancel={cancelSigning}
        />
      )}
      <SignErrorPanel
        cardId={wallet.cardId}
        rawData={rawData}
        error={error}
        onErrorCanceled={signing.onErrorCanceled}
      />
    </>
  );
}
