import type { ReactNode } from 'react';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { AuthenticatingContainer } from '@/features/security/signing/AuthenticatingContainer';
import { SignState } from '@/features/security/signing/signState';
import { CardSigningContainer } from './cardSigning/CardSigningContainer';
import { SignConfirmContainer } from './confirmation/SignConfirmContainer';
import type { MEVButtonUiStatus } from './confirmation/useMevProtectionUseCase';
import type { TxTrackingData } from './txTrackingData';
import { useSignStateHooks } from './useSignStateHooks';

const DESIGN_HEIGHT = 808;

export interface SignContainerProps {
  trackingData: TxTrackingData;
  coinType: CoinType;
  wallet: Wallet;
  defaultRawData?: RawData;
  canModifyTxFee?: boolean;
  shouldCheckBalance?: boolean;
  mevBtnUiStatus: MEVButtonUiStatus;
  figmaModalHeight?: number;
  topContentElement?: ReactNode;
  onDataSigned: (signedData: string) => void;
  onDataSigningConfirmed?: (rawData: RawData) => void;
  onDataSigningCancel?: (error: Error) => void;
  onDataSigningError?: (error: Error) => void;
}

/** From a request to its signature: confirm, prove to be the owner, reach the card, sign. */
export function SignContainer({
  trackingData,
  coinType,
  wallet,
  defaultRawData,
  canModifyTxFee,
  shouldCheckBalance,
  mevBtnUiStatus,
  figmaModalHeight = DESIGN_HEIGHT,
  topContentElement,
  onDataSigned,
  ...callbacks
}: SignContainerProps) {
  const sign = useSignStateHooks({
    trackingData,
    defaultRawData,
    coldWalletTransportType: wallet.getColdWalletTransportType(),
    ...callbacks,
  });
  const { signState, rawData } = sign;
  if (signState === SignState.IDLE || !defaultRawData || !rawData) return null;
  return (
    <>
      <SignConfirmContainer
        figmaModalHeight={figmaModalHeight}
        trackingData={trackingData}
        coinType={coinType}
        wallet={wallet}
        defaultRawData={defaultRawData}
        canModifyTxFee={canModifyTxFee}
        shouldCheckBalance={shouldCheckBalance}
        mevBtnUiStatus={mevBtnUiStatus}
        topContentElement={topContentElement}
        onDataConfirmed={sign.onDataConfirmed}
        onDataRejected={sign.onDataRejected}
      />
      <AuthenticatingContainer
        isModalVisible={signState === SignState.AUTHENTICATING}
        onUserAuthenticated={sign.onUserAuthenticated}
        onUserCanceled={sign.onUserCanceled}
      />
      {signState === SignState.SIGNING_TX_DATA && (
        <CardSigningContainer
          coinType={coinType}
          wallet={wallet}
          rawData={rawData}
          onDataSigned={onDataSigned}
          onDataSignError={sign.onErrorCanceled}
          onAuthenticatingCancel={sign.onUserCanceled}
        />
      )}
    </>
  );
}
