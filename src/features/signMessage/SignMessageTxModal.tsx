/*
 * Takes one message request through two stages: confirming and signing it, then showing the
 * signature with its public key. The stage isn't stored; it follows from whether the kept result
 * belongs to the request object passed in now. The parent owns the request and learns the outcome
 * through `onFlowEnd`. Nothing is hidden here on its own, so the parent has to drop the request
 * when it is called.
 */
import { useState } from 'react';
import { SignedMessageResult } from '@/chains/cardano/cip8';
import { useWalletSafely } from '@/chains/useWallet';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { TransactionInfoContextProvider } from '@/features/sign/confirmation/changes/transactionInfo';
import { MEVButtonUiStatus } from '@/features/sign/confirmation/mev/useMevProtectionUseCase';
import { SignContainer } from '@/features/sign/SignContainer';
import { ReturnButton, TxSendView } from '@/features/sign/sending/TxSendView';
import { useTrackTxSentViewedEventEffect } from '@/features/sign/tracking/useTxEvents';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useTranslation } from '@/ui/i18n/useTranslation';

/**
 * Outside the components, so that both stages report under the same service type and get the same
 * object at each render.
 */
const trackingData = { serviceType: ServiceType.SignMessage };

interface Props {
  coinType: CoinType;
  /** Each new object starts a new signature. */
  rawData?: RawData;
  /**
   * False after a cancel or a failure, true when the user closes the result, which is later than
   * the signing itself.
   */
  onFlowEnd: (isSigned: boolean) => void;
}

/** Confirms and signs a message. The signature is shown, and not sent anywhere. */
export function SignMessageTxModal({ coinType, rawData, onFlowEnd }: Props) {
  const wallet = useWalletSafely(coinType);
  // Kept together with the request it answers. If A was signed and B is passed in next, the stored
  // A no longer matches, so B starts at the confirmation without any reset.
  const [signed, setSigned] = useState<{ rawData: RawData; signedData: string }>();
  // Must stay below the hooks, which React needs to be called in the same order at each render.
  if (!wallet || !rawData) return null;
  return (
    <TransactionInfoContextProvider>
      {signed?.rawData === rawData ? (
        <SignMessageCompletedContainer
          {...signed}
          wallet={wallet}
          coinType={coinType}
          onPressReturn={() => onFlowEnd(true)}
        />
      ) : (
        <SignContainer
          trackingData={trackingData}
          coinType={coinType}
          wallet={wallet}
          defaultRawData={rawData}
          canModifyTxFee={false}
          shouldCheckBalance={false}
          mevBtnUiStatus={MEVButtonUiStatus.Hidden}
          onDataSigned={signedData => setSigned({ rawData, signedData })}
          onDataSigningCancel={error => {
            console.log('SignMessageTxModal.onSignCanceled >>> error = ', error);
            // The parent gets the same false for a cancel and for an error; only the log tells
            // them apart.
            onFlowEnd(false);
          }}
          onDataSigningError={error => {
            console.log('SignMessageTxModal.onSigningError >>> error = ', error);
            onFlowEnd(false);
          }}
        />
      )}
    </TransactionInfoContextProvider>
  );
}

interface CompletedProps {
  wallet: Wallet;
  coinType: CoinType;
  rawData: RawData;
  signedData: string;
  onPressReturn: () => void;
}

/**
 * A component of its own, so that its tracking hook first runs when there is a result. A hook
 * can't be called conditionally in the parent.
 */
function SignMessageCompletedContainer(props: CompletedProps) {
  const { wallet, coinType, rawData, signedData, onPressReturn } = props;
  const { t } = useTranslation();
  // Signing hands over a single string, from which both values are read. The parser is Cardano's,
  // so a coin with another format would need its own here.
  const { signature, publicKey } = SignedMessageResult.parse(signedData);
  // A message moves no coins, hence the empty change list, amount and symbol.
  useTrackTxSentViewedEventEffect({
    isFocused: true,
    signedData,
    rawData,
    trackingData,
    cardDisplayType: wallet.getCardDisplayType(rawData),
    uiAssetChangeItems: [],
    sentCoinType: coinType,
    sentAmount: '',
    sentSymbol: '',
    displayMessage: wallet.getDisplayMessage(rawData),
  });
  // Done from the start, since there is no transaction to wait for.
  return (
    <TxSendView
      status="done"
      subtitleText={t('cmm_success')}
      detailItems={[
        { title: t('tokenPage_con_signMessage'), content: signature },
        { title: t('signVerifiedSuccess_title_key'), content: publicKey },
      ]}
    >
      <ReturnButton text={t('cmm_done')} disabled={false} loading={false} onPress={onPressReturn} />
    </TxSendView>
  );
}
