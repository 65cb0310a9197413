/*
 * Lays out the sheet with the payment, its fee, a message and two buttons. It holds no state:
 * amounts arrive ready to show, and each press goes back through a callback.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { TransactionPreviewField } from '@/features/sign/confirmation/changes/TransactionPreviewField';
import type { UiAssetChangeItem } from '@/features/sign/confirmation/changes/transactionInfo';
import { TransactionFeeField, type UiFeeInfo } from '@/features/sign/confirmation/fee/TransactionFeeField';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * Called by the right button, which rightButtonDisable can block.
   */
  onConfirm: () => void;
  uiAssetChanges: UiAssetChangeItem[];
  uiFeeInfo: UiFeeInfo;
  /**
   * Already translated. It explains the replacement or, when the fee has a fault, why confirming
   * is blocked.
   */
  bumpFeeMessage: string;
  /**
   * Blocks only the right button, so the user can still cancel or edit the fee.
   */
  rightButtonDisable: boolean;
}

export function BumpFeeModalView({ visible, onClose, onConfirm, ...props }: Props) {
  const { t } = useTranslation();
  const title = t('cmm_transaction_calculate');
  // The message is the footer of the fee field and scrolls with it, while the buttons lie outside
  // the scroll area and stay in reach. Cancelling and closing the sheet share onClose, so both
  // discard the loaded data.
  return (
    <Sheet visible={visible} title={title} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.content}>
        <TransactionPreviewField assetChanges={props.uiAssetChanges} />
        <TransactionFeeField
          feeInfo={props.uiFeeInfo}
          footerComponent={
            <Text variant="support" color="text2" style={styles.message}>
              {props.bumpFeeMessage}
            </Text>
          }
        />
      </ScrollView>
      <TwoHorizontalButtons
        style={styles.buttons}
        height={height.button}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={onClose}
        rightButtonText={t('cmm_confirm')}
        rightButtonTestId="bump_fee_confirm"
        rightButtonDisable={props.rightButtonDisable}
        onRightButtonClicked={onConfirm}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l, padding: edge.card },
  message: { paddingHorizontal: space.xs },
  buttons: { paddingHorizontal: edge.card, paddingVertical: space.m },
});
