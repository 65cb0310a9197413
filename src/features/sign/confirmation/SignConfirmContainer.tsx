import { type ReactNode, useEffect, useMemo, useState } from 'react';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { FeeAccessibility, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import { useSimulateTxUseCase } from '@/chains/wallet/useSimulateTxUseCase';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import ModalView from '@/ui/modal/ModalView';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { useFiatRate } from '@/ui/numbers/useFiatRate';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { useTheme } from '@/ui/theme/useTheme';
import { convertAmountToFiat } from '@/utils/amounts';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { EditTxFeeContainer } from '../fee/EditTxFeeContainer';
import type { TxTrackingData } from '../txTrackingData';
import { useTrackTxConfirmationActionEventHooks } from './confirmationEvents';
import { useIsConfirmButtonEnabled } from './confirmRules';
import { EditApproveAmountContainer } from './EditApproveAmountContainer';
import { EvmApproveRawDataModifier } from './evmApproveRawDataModifier';
import { useHeaderItems } from './headerTitle';
import { MevProtectionButton } from './mev/MevProtectionButton';
import { MevProtectionModal } from './mev/MevProtectionModal';
import { PopoverSlidingPanelContainer } from './PopoverSlidingPanelContainer';
import { useSignatureInfo, useUiDappRiskInfo } from './requestTexts';
import { SignConfirmView } from './SignConfirmView';
import { TxPreviewDetailsModalView } from './TxPreviewDetailsModalView';
import { UiTxRiskInfoMapper } from './txRiskInfo';
import { useApproveInfoUseCase } from './useApproveInfoUseCase';
import { useAssetChangeItems, useAssetChangeItemsMap } from './useAssetChangeItems';
import { useAssetChanges } from './useAssetChanges';
import { useConfirmationFee } from './useConfirmationFee';
import { useFundsCheck } from './useFundsCheck';
import { useMevModalState } from './useMevModalState';
import { MEVButtonUiStatus } from './useMevProtectionUseCase';
import { usePrepDetailItems } from './usePrepDetailItems';
import {
  UserCancelByBalanceNotEnoughError,
  UserCancelByDataConfirmingError,
  UserCancelByRequiredFeeNotEnoughError,
} from './userCancelErrors';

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

/** A press that was meant for an earlier request must not confirm the one that has taken its place. */
const SETTLE_MS = 500;

/** Shows what is about to be signed. It ends in a confirmation or a rejection, and signs nothing itself. */
export function SignConfirmContainer({
  figmaModalHeight,
  trackingData,
  coinType,
  wallet,
  defaultRawData,
  canModifyTxFee = true,
  shouldCheckBalance = true,
  mevBtnUiStatus,
  topContentElement,
  onDataConfirmed,
  onDataRejected,
}: SignConfirmContainerProps) {
  const { colors } = useTheme();
  const height = useModalViewHeight({ figmaModalHeight });
  const uiDisplayType = wallet.getUiDisplayType(defaultRawData);
  const title = useHeaderItems(wallet.getCardDisplayType(defaultRawData), uiDisplayType);
  const needsFee = uiDisplayType !== UiDisplayType.Message;

  const [approveAmount, setApproveAmount] = useState<string>();
  const approval = useApproveInfoUseCase({
    coinType,
    wallet,
    defaultRawData,
    userInputApproveAmount: approveAmount,
  });
  const { approveInfo } = approval;
  const decimals = approveInfo?.decimals;
  /** As it will be signed, but for the fee. */
  const rawData = useMemo<EvmRawData>(
    () =>
      approveAmount && decimals
        ? EvmApproveRawDataModifier.modifyApproveRawData(defaultRawData, approveAmount, decimals)
        : defaultRawData,
    [defaultRawData, approveAmount, decimals],
  );

  const fee = useConfirmationFee(wallet, rawData, needsFee);
  const isSimulated = useFeatureOn(FeatureKey.FeaturesOnTxModalTxSimulation);
  const { data: simulation, fetch: simulate } = useSimulateTxUseCase({ coinType, wallet });
  useEffect(() => {
    if (isSimulated) simulate(rawData);
  }, [isSimulated, simulate, rawData]);
  const derivedChanges = useAssetChanges({ coinType, wallet, rawData });
  const assetChanges = simulation?.assetChanges?.length ? simulation.assetChanges : derivedChanges;

  const funds = useFundsCheck({
    coinType,
    wallet,
    fromAddress: rawData.fromAddress,
    assetChanges,
    fee: fee.data,
    isPaid: needsFee,
    shouldCheckBalance,
  });
  const { isAmountInsufficientForUi, isFeeFundInsufficientForUi, walletInfoMap } = funds;
  const assetChangeItems = useAssetChangeItems(assetChanges, walletInfoMap, shouldCheckBalance);
  const itemsByAddress = useAssetChangeItemsMap(simulation?.assetChangesMap, walletInfoMap);
  const detailItems = usePrepDetailItems({ coinType, wallet, defaultRawData });

  const isSettled = useIsSettled();
  const isAllowed = useIsConfirmButtonEnabled({
    isAmountInsufficientForUi,
    isFeeFundInsufficientForUi,
    wallet,
    rawData,
    error: fee.error,
  });
  const isFeeKnown = !needsFee || (!!fee.data && !fee.loading);

  const { trackTxConfirmed, trackTxRejected } = useTrackTxConfirmationActionEventHooks({ trackingData });
  const confirm = useThrottle(() => {
    trackTxConfirmed();
    onDataConfirmed(needsFee ? { ...rawData, fee: fee.data } : rawData);
  }, SETTLE_MS);
  const reject = useThrottle(() => {
    trackTxRejected();
    onDataRejected(rejectionOf(funds));
  }, SETTLE_MS);

  const feeAccessibility = wallet.getFeeAccessibility(defaultRawData);
  const [isFeeEditorOpen, setIsFeeEditorOpen] = useState(false);
  const [isApprovalEditorOpen, setIsApprovalEditorOpen] = useState(false);
  const [arePreviewDetailsOpen, setArePreviewDetailsOpen] = useState(false);
  const { isMevModalVisible, setIsMevModalVisible, isMevModalMounted } = useMevModalState();

  const fiatSymbol = useFiatSymbol();
  const usdRate = walletInfoMap[getFeeCoinType(coinType)]?.usdRate;
  const feeFiatAmount = convertAmountToFiat(fee.data?.amount ?? '0', usdRate, useFiatRate());
  const isAllowanceEditable =
    uiDisplayType === UiDisplayType.Approve && EvmApproveRawDataModifier.isErc20ApproveTx(defaultRawData);

  return (
    <>
      <ModalView visible label={title} bottomSafeAreaColor={colors.surface}>
        <SignConfirmView
          style={{ height }}
          title={title}
          uiDisplayType={uiDisplayType}
          feeInfo={{
            coinType,
            amountInfo: fee.error ? undefined : fee.data,
            fiatAmountInfo: usdRate ? { amount: feeFiatAmount, symbol: fiatSymbol } : undefined,
            isLoading: fee.loading,
            isEnabledEditFee: canModifyTxFee && !!fee.data && feeAccessibility !== FeeAccessibility.NONE,
            onPressEditFee: () => setIsFeeEditorOpen(true),
            onPressRetry: fee.error && fee.retry,
            errorMessage: funds.feeErrorMessage,
            shouldDisplayFee: needsFee,
          }}
          assetChanges={assetChangeItems}
          riskInfo={UiTxRiskInfoMapper.fromTokenRiskInfo(simulation?.riskInfo, simulation?.revertedError)}
          dappInfo={useUiDappRiskInfo(defaultRawData)}
          approveInfo={approveInfo}
          isApproveInfoLoading={approval.loading}
          onPressEditApproveAmount={isAllowanceEditable ? () => setIsApprovalEditorOpen(true) : undefined}
          signatureInfo={useSignatureInfo(wallet, defaultRawData)}
          detailItems={detailItems}
          isConfirmEnabled={isSettled && isAllowed && isFeeKnown && !approval.loading}
          headerRightButton={
            mevBtnUiStatus !== MEVButtonUiStatus.Hidden && (
              <MevProtectionButton
                mevBtnUiStatus={mevBtnUiStatus}
                onPress={() => setIsMevModalVisible(true)}
              />
            )
          }
          topContentElement={topContentElement}
          showTxPreviewDetailsButton={Object.keys(itemsByAddress).length > 0}
          onTxPreviewDetailsPress={() => setArePreviewDetailsOpen(true)}
          onConfirm={confirm}
          onReject={reject}
        />
      </ModalView>
      <EditTxFeeContainer
        wallet={wallet}
        coinType={coinType}
        feeAccessibility={feeAccessibility}
        visible={isFeeEditorOpen}
        setVisible={setIsFeeEditorOpen}
        fee={fee.data}
        rawData={rawData}
        setFeeInfo={fee.setFeeInfo}
      />
      {approveInfo && (
        <EditApproveAmountContainer
          visible={isApprovalEditorOpen}
          onClose={() => setIsApprovalEditorOpen(false)}
          approveInfo={approveInfo}
          onApply={setApproveAmount}
        />
      )}
      <TxPreviewDetailsModalView
        visible={arePreviewDetailsOpen}
        onClose={() => setArePreviewDetailsOpen(false)}
        itemsByAddress={itemsByAddress}
      />
      {isMevModalMounted && (
        <MevProtectionModal isVisible={isMevModalVisible} hideModal={() => setIsMevModalVisible(false)} />
      )}
      <PopoverSlidingPanelContainer error={fee.error} />
    </>
  );
}

function useIsSettled(): boolean {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isSettled;
}

interface Shortage {
  isAmountInsufficientForUi: boolean;
  isFeeFundInsufficientForUi: boolean;
}

/** Whoever asked learns what was missing. */
function rejectionOf({ isAmountInsufficientForUi, isFeeFundInsufficientForUi }: Shortage): Error {
  if (isFeeFundInsufficientForUi)
    return new UserCancelByRequiredFeeNotEnoughError('Insufficient fee to pay transaction fee.');
  if (isAmountInsufficientForUi)
    return new UserCancelByBalanceNotEnoughError('Insufficient balance to pay amount.');
  return new UserCancelByDataConfirmingError('Reject confirming transaction data.');
}
