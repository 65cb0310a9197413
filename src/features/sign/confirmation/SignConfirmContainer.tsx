/*
 * Gathers what the user has to see before a request is signed, shows it in a sheet, and reports
 * the decision through onDataConfirmed or onDataRejected. useConfirmation supplies the fee, the
 * approval, the expected changes and the request as it stands; the fee and allowance editors write
 * back through its setters, and the next render shows the outcome. Confirming passes a firmware
 * check first. A request can also end as a rejection without the reject button, after the firmware
 * alert or after a forecast of failure.
 */
import { FirmwareUpdateRequiredAlert } from 'card/firmware/FirmwareUpdateRequiredAlert';
import { checkFirmwareVersionThrowError, FirmwareNeedUpdate } from 'card/firmware/firmwareVersionCheck';
import { type ReactNode, useEffect, useState } from 'react';
import { UiDisplayType } from '@/chains/wallet/kinds';
import { isOwnRequest, type RawData } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { TransactionWouldFailError } from '@/coins/transactionErrors';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { ON_CLICK_THROTTLE_MS } from '@/ui/button/BaseButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { useIsReadable } from '@/ui/overlay/useIsReadable';
import { useTheme } from '@/ui/theme/useTheme';
import { useThrottle } from '@/utils/hooks/useThrottle';
import { isOnlySigned } from '../isOnlySigned';
import { describeResult } from '../sending/resultText';
import type { TxTrackingData } from '../txTrackingData';
import { EditApproveAmountContainer } from './approval/EditApproveAmountContainer';
import { EvmApproveRawDataModifier } from './approval/evmApproveRawDataModifier';
import { TxPreviewDetailsModalView } from './changes/TxPreviewDetailsModalView';
import { useTransactionInfo } from './changes/transactionInfo';
import { useTrackTxConfirmationActionEventHooks } from './confirmationEvents';
import { useFindAddressEntity, usePrepDetailItems } from './details/usePrepDetailItems';
import { EditTxFeeContainer } from './fee/EditTxFeeContainer';
import { useUiFeeInfo } from './fee/useUiFeeInfo';
import { useHeaderItems } from './headerTitle';
import { MevProtectionButton } from './mev/MevProtectionButton';
import { MevProtectionModal } from './mev/MevProtectionModal';
import { useMevModalState } from './mev/useMevModalState';
import { MEVButtonUiStatus } from './mev/useMevProtectionUseCase';
import { PopoverSlidingPanelContainer } from './PopoverSlidingPanelContainer';
import { findRecipient } from './request/findRecipient';
import { useSignatureInfo } from './request/requestTexts';
import { SignConfirmView } from './SignConfirmView';
import { type ConfirmationRequest, useConfirmation } from './useConfirmation';
import { createUserCancelError } from './userCancelErrors';

/**
 * The props go as a whole to useConfirmation and to the tracking hooks, so a field added to
 * ConfirmationRequest reaches both without a change here.
 */
export interface SignConfirmContainerProps extends ConfirmationRequest {
  /** The height of the sheet in the design. */
  figmaModalHeight?: number;
  /**
   * Besides the tracking, its serviceType and action help to word the confirm button of a payment.
   */
  trackingData: TxTrackingData;
  canModifyTxFee?: boolean;
  /**
   * Any status other than Hidden puts the MEV button into the header.
   */
  mevBtnUiStatus: MEVButtonUiStatus;
  /** Its price is for this moment only: if it would fail, it ends once the user has read that. */
  isOverIfItWouldFail?: boolean;
  /** What the page that asks says of it. Shown below what leaves. */
  topContentElement?: ReactNode;
  /** Called with everything that speaks against the request, also if it is found after the confirmation. */
  onDangersChange?: (dangers: string) => void;
  /** Gets the request with the user's changes. */
  onDataConfirmed: (rawData: RawData) => void;
  /**
   * Gets either a user cancel error or the TransactionWouldFailError of the fee, so the caller can
   * tell by the error why the request ended.
   */
  onDataRejected: (error: Error) => void;
}

/** Whether the card's firmware is too old for the coin, according to its last known version. */
function needsNewFirmware(coinType: CoinType, cardId: string): boolean {
  try {
    // Reports an old version by throwing, so getting past this call means that no update is
    // needed.
    checkFirmwareVersionThrowError([coinType], cardId);
    return false;
  } catch (error) {
    // Another kind of error gives false as well: it does not open the firmware alert, and the
    // confirmation goes on.
    return error instanceof FirmwareNeedUpdate;
  }
}

/** Shows the request before it is signed. The user confirms or rejects it here. Nothing is signed yet. */
export function SignConfirmContainer(props: SignConfirmContainerProps) {
  const { coinType, wallet, defaultRawData, canModifyTxFee = true } = props;
  const { t } = useTranslation();
  const { sheetName } = useTransactionInfo();
  const { colors } = useTheme();
  const signer = useFindAddressEntity(coinType, defaultRawData.fromAddress);
  const height = useModalViewHeight({ figmaModalHeight: props.figmaModalHeight ?? 808 });
  const confirmation = useConfirmation(props);
  // defaultRawData is the request as it came in; this rawData is what the fee editor works on and
  // what onDataConfirmed gets. Whether the allowance can be edited is read from the amount in
  // defaultRawData, so a user who sets the amount to zero can still open the editor and change it
  // back.
  const { uiDisplayType, approval, fee, rawData, itemsByAddress, dangers } = confirmation;
  // The first fee is awaited while the rest is read. One that takes its place has to be read, too.
  const isReadable = useIsReadable(!fee.loading || !fee.data);
  const { onDangersChange } = props;
  // Runs after the first render, and again when the text or the callback changes. A caller that
  // passes a new function on each render is called each time, even with the same text.
  useEffect(() => onDangersChange?.(dangers), [onDangersChange, dangers]);
  const { approveInfo } = approval;
  // Decides the left button: an own request is cancelled, while for a foreign one the text stays
  // undefined and the footer falls back to "Reject".
  const isOwn = isOwnRequest(defaultRawData);
  // A payment with rented energy is sent later, and nobody asks again then.
  const isPayment = isOwn && !defaultRawData.isRehearsal && !isOnlySigned(wallet, defaultRawData);
  const { serviceType, action } = props.trackingData;
  // The changes take a moment to read. Until then, the button would say "Confirm".
  const asked = {
    amount: findRecipient(wallet, defaultRawData) ? defaultRawData.amount : '',
    symbol: defaultRawData.tokenInfo?.symbol ?? getSymbolOrUndefined(coinType) ?? '',
  };
  // approveInfo takes the place of asked as soon as it exists. The symbol in asked comes from the
  // token first: for a token transfer with the symbol ABC, the coin's own symbol is not looked up.
  // Of the result, only press is used here, and only if isPayment holds.
  const result = describeResult(
    uiDisplayType,
    confirmation.assetChangeItems,
    approveInfo ?? asked,
    serviceType,
    action,
    defaultRawData,
  );
  const title = useHeaderItems(wallet.getCardDisplayType(defaultRawData), uiDisplayType, defaultRawData);

  // One value for three panels, so at most one of them is open, and undefined closes them all. The
  // changes only inform, so their panel is opened with setEditor directly and stays available
  // after the confirmation, unlike the two that go through edit. The MEV panel has its own state.
  const [editor, setEditor] = useState<'fee' | 'allowance' | 'changes'>();
  const { isMevModalVisible, setIsMevModalVisible, isMevModalMounted } = useMevModalState();
  const close = () => setEditor(undefined);
  /** After the confirmation, nothing can be edited any more. */
  const edit = (what: 'fee' | 'allowance') => !props.isConfirmed && setEditor(what);
  // Worked out again on each render with the fee that applies now. Until fee.data is there, the
  // fee that came with the request stands in for it.
  const feeAccessibility = wallet.getFeeAccessibility({
    ...defaultRawData,
    fee: fee.data ?? defaultRawData.fee,
  });
  const feeInfo = useUiFeeInfo({
    coinType,
    confirmation,
    feeAccessibility,
    canModifyTxFee,
    onPressEditFee: () => edit('fee'),
    // reject is declared further down, so it has to be wrapped: the arrow function reads it when
    // pressed. Passing reject itself would read the constant before it is initialized, and throw.
    onReject: () => reject(),
  });
  // A request that ends an allowance has no other amount.
  const isAllowanceEditable =
    uiDisplayType === UiDisplayType.Approve &&
    EvmApproveRawDataModifier.isErc20ApproveTx(defaultRawData) &&
    wallet.getDisplayApproveAmount(defaultRawData) !== '0';

  const { trackTxConfirmed, trackTxRejected } = useTrackTxConfirmationActionEventHooks(props);
  const [isCardTooOld, setIsCardTooOld] = useState(false);
  // The order matters: with firmware that is too old, it returns before anything is tracked or
  // handed over. The sheet stays open behind the alert, and a later press runs the check again.
  const confirm = () => {
    if (needsNewFirmware(coinType, wallet.cardId)) return setIsCardTooOld(true);
    trackTxConfirmed();
    // If the request needs a fee, the one shown to the user is written into it, along with whether
    // it was typed and which transaction it takes the place of. Otherwise rawData goes out
    // unchanged.
    props.onDataConfirmed(
      confirmation.needsFee
        ? { ...rawData, fee: fee.data, isFeeTyped: fee.isTyped, takesPlaceOf: confirmation.takesPlaceOf }
        : rawData,
    );
  };
  // The close button, the left button, the fee info and the firmware alert all end here. The
  // throttle keeps quick repeated presses from tracking and reporting the same rejection again.
  const reject = useThrottle(() => {
    trackTxRejected();
    props.onDataRejected(createUserCancelError(confirmation.funds));
  }, ON_CLICK_THROTTLE_MS);

  // useSignatureInfo and usePrepDetailItems are hooks called inside the props below. An early
  // return above this line would change the number of hooks between renders, which React does not
  // allow.
  return (
    <>
      <ModalView visible name={sheetName} label={title} bottomSafeAreaColor={colors.surface} onClose={reject}>
        <SignConfirmView
          style={{ height }}
          title={title}
          leftButtonText={isOwn ? t('cmm_cancel') : undefined}
          rightButtonText={isPayment ? result.press : t('tx_btn_confirm')}
          uiDisplayType={uiDisplayType}
          feeInfo={feeInfo}
          assetChanges={confirmation.assetChangeItems}
          notices={confirmation.notices}
          isForecast={confirmation.isForecast}
          isForecastAwaited={confirmation.isForecastAwaited}
          isChecked={confirmation.isChecked}
          isSeveral={confirmation.isSeveral}
          dappInfo={confirmation.dappInfo}
          approveInfo={approveInfo}
          isApproveInfoLoading={approval.loading}
          onPressEditApproveAmount={isAllowanceEditable ? () => edit('allowance') : undefined}
          signer={signer}
          signatureInfo={useSignatureInfo(wallet, defaultRawData)}
          detailItems={usePrepDetailItems({ coinType, wallet, defaultRawData, fee: fee.data })}
          isConfirmEnabled={isReadable && confirmation.canBeConfirmed}
          isConfirmed={props.isConfirmed}
          headerRightButton={
            props.mevBtnUiStatus !== MEVButtonUiStatus.Hidden && (
              <MevProtectionButton
                mevBtnUiStatus={props.mevBtnUiStatus}
                isWarned={!!confirmation.notices.length || !!confirmation.dappInfo?.dangerous}
                onPress={() => setIsMevModalVisible(true)}
              />
            )
          }
          topContentElement={props.topContentElement}
          onTxPreviewDetailsPress={
            Object.keys(itemsByAddress).length ? () => setEditor('changes') : undefined
          }
          onConfirm={confirm}
          onReject={reject}
        />
      </ModalView>
      <EditTxFeeContainer
        wallet={wallet}
        coinType={coinType}
        feeAccessibility={feeAccessibility}
        visible={editor === 'fee'}
        setVisible={isVisible => setEditor(isVisible ? 'fee' : undefined)}
        fee={fee.data}
        rawData={rawData}
        setFeeInfo={fee.setFeeInfo}
      />
      {approveInfo && (
        <EditApproveAmountContainer
          visible={editor === 'allowance'}
          onClose={close}
          approveInfo={approveInfo}
          onApply={confirmation.setApproveAmount}
        />
      )}
      <TxPreviewDetailsModalView
        visible={editor === 'changes'}
        onClose={close}
        itemsByAddress={itemsByAddress}
        signer={signer}
      />
      {isMevModalMounted && (
        <MevProtectionModal isVisible={isMevModalVisible} hideModal={() => setIsMevModalVisible(false)} />
      )}
      <PopoverSlidingPanelContainer
        error={fee.error}
        coinType={coinType}
        onClick={() => {
          const { error } = fee;
          // A balance that is too low is left out on purpose of this condition: the sheet then
          // stays open, even with isOverIfItWouldFail.
          const wouldFail = error instanceof TransactionWouldFailError && !error.isBalanceTooLow;
          // Passes on the error itself instead of a user cancel error, and does not call
          // trackTxRejected, since the user has not rejected anything.
          if (props.isOverIfItWouldFail && wouldFail) props.onDataRejected(error);
        }}
      />
      <FirmwareUpdateRequiredAlert
        visible={isCardTooOld}
        cardId={wallet.cardId}
        onDismissed={isCanceled => {
          // Hides the alert in both cases. If it was canceled, the request is still there to be
          // decided; otherwise it ends through reject, and so counts as canceled by the user.
          setIsCardTooOld(false);
          // The firmware update has its own page, and takes minutes.
          if (!isCanceled) reject();
        }}
      />
    </>
  );
}
