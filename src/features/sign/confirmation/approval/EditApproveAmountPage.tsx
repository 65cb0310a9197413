/*
 * Draws the amount field and, below it, an explanation of what an approval is. The text is
 * controlled by the caller: each change goes up through the setter and comes back as a prop, so
 * nothing is validated or stored here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { GasInput } from '@/features/feeEditor/GasInput';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

interface InputProps {
  /** In token units. */
  approveAmount: string;
  /**
   * Receives the text as typed, which may be empty or not yet a valid number.
   */
  setApproveAmount: (amount: string) => void;
  tokenSymbol: string;
}

export function EditApproveAmountPage({ visible, ...input }: InputProps & { visible: boolean }) {
  const { t } = useTranslation();
  // The return stands after the hook, so the order of hooks stays the same when the visibility
  // changes.
  if (!visible) return null;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
      keyboardShouldPersistTaps="handled"
    >
      <EditApproveAmountInput {...input} />
      <Text variant="support" color="text3">
        {t('tx_con_des_whatIsApprove')}
      </Text>
    </ScrollView>
  );
}

export function EditApproveAmountInput({ approveAmount, setApproveAmount, tokenSymbol }: InputProps) {
  const { t } = useTranslation();
  return (
    <GasInput
      label={t('approveAmount_label')}
      unit={tokenSymbol}
      text={approveAmount}
      setText={setApproveAmount}
    />
  );
}

const styles = StyleSheet.create({ page: { gap: space.s, padding: edge.card } });
