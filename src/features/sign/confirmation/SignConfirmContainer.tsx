import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { Text } from '@/ui/text/Text';
import type { TxTrackingData } from '../txTrackingData';
import { useTrackTxConfirmationActionEventHooks } from './confirmationEvents';
import { useFeeInfoUseCase } from './useFeeInfoUseCase';
import type { MEVButtonUiStatus } from './useMevProtectionUseCase';
import { UserCancelByDataConfirmingError } from './userCancelErrors';

export interface SignConfirmContainerProps {
  /** How high the sheet is in the design. */
  figmaModalHeight: number;
  trackingData: TxTrackingData;
  coinType: CoinType;
  wallet: Wallet;
  /** The request as it arrived. */
  defaultRawData: RawData;
  canModifyTxFee?: boolean;
  shouldCheckBalance?: boolean;
  mevBtnUiStatus: MEVButtonUiStatus;
  topContentElement?: ReactNode;
  /** With the data as it is to be signed. */
  onDataConfirmed: (rawData: RawData) => void;
  onDataRejected: (error: Error) => void;
}

/** Shows what is about to be signed. It ends in a confirmation or a rejection, and signs nothing itself. */
export function SignConfirmContainer({
  figmaModalHeight,
  trackingData,
  wallet,
  defaultRawData,
  onDataConfirmed,
  onDataRejected,
}: SignConfirmContainerProps) {
  const { t } = useTranslation();
  const height = useModalViewHeight({ figmaModalHeight });
  const { trackTxConfirmed, trackTxRejected } = useTrackTxConfirmationActionEventHooks({ trackingData });
  const { data: fee, fetch } = useFeeInfoUseCase(wallet);
  useEffect(() => {
    fetch(defaultRawData);
  }, [defaultRawData, fetch]);

  const reject = () => {
    trackTxRejected();
    onDataRejected(new UserCancelByDataConfirmingError('Reject confirming transaction data.'));
  };
  return (
    <ModalView visible label={t('cmm_confirm_transaction')}>
      <SheetPanel title={t('cmm_confirm_transaction')} onClose={reject} style={{ height }}>
        <View style={{ flex: 1, padding: 24 }}>
          <Text>{defaultRawData.amount}</Text>
          <Text>{defaultRawData.toAddress}</Text>
          {fee && <Text>{`${fee.amount} ${fee.symbol}`}</Text>}
        </View>
        <TwoHorizontalButtons
          leftButtonText={t('cmm_reject')}
          onLeftButtonClicked={reject}
          rightButtonText={t('cmm_confirm')}
          rightButtonTestId="cmm_btn_confirm_transaction"
          rightButtonDisable={!fee}
          onRightButtonClicked={() => {
            trackTxConfirmed();
            onDataConfirmed({ ...defaultRawData, fee });
          }}
        />
      </SheetPanel>
    </ModalView>
  );
}
