/*
 * Lets the user change a token allowance before signing. The sheet wraps an inner editor that
 * holds the typed text, turns it into a number on each render and derives the error message from
 * it. Applying passes the amount on and then closes the sheet; closing it in another way passes
 * nothing on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { moveDecimal } from '@/coins/units';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { edge, space } from '@/ui/theme/scale';
import { isDecimalPlacesTooLong, readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { NullableWarning } from '../funds/NullableWarning';
import { isUnlimited } from './ApproveInfoCard';
import { EditApproveAmountPage } from './EditApproveAmountPage';
import type { ApproveInfo } from './useApproveInfoUseCase';

interface Props {
  visible: boolean;
  onClose: () => void;
  approveInfo: ApproveInfo;
  /** In token units. */
  onApply: (amount: string) => void;
}

export function EditApproveAmountContainer({ visible, onClose, ...editor }: Props) {
  const { t } = useTranslation();
  return (
    <Sheet visible={visible} title={t('tx_title_editAllowance')} onClose={onClose} style={styles.panel}>
      <Editor {...editor} onClose={onClose} />
    </Sheet>
  );
}

/** Larger numbers count as unlimited. */
const highestAllowance = (decimals: string) =>
  moveDecimal(ERC20DecodeUtils.MAX_APPROVAL_AMOUNT, -Number(decimals));

/** Mounted each time the sheet opens, so that it starts with the current allowance. */
function Editor({ approveInfo, onApply, onClose }: Omit<Props, 'visible'>) {
  const { t } = useTranslation();
  const { symbol, decimals, leastAmount = '0' } = approveInfo;
  // An unlimited allowance starts as an empty field instead of a very long number.
  const [amount, setAmount] = useState(isUnlimited(approveInfo) ? '' : approveInfo.amount);
  // Without a readable number there is no value, and the button stays disabled because !undefined
  // is true. Zero passes that check, unless a higher least amount applies.
  const value = readDecimal(amount);
  // The first check that fails supplies the message, so too many decimals are reported before a
  // low amount. With a least amount of 5, an entry of 3 is too low and 5 is accepted. Without one,
  // the limit is 0.
  const errorMessage =
    (isDecimalPlacesTooLong(Number(decimals), amount) &&
      t('tx_con_allowanceTooExact', { symbol, decimals })) ||
    (value?.lt(leastAmount) &&
      t('tx_con_allowanceTooLow', { amount: stringToLocalForDisplay(leastAmount), symbol })) ||
    undefined;
  return (
    <>
      <EditApproveAmountPage
        visible
        approveAmount={amount}
        setApproveAmount={setAmount}
        tokenSymbol={symbol}
      />
      <View style={styles.foot}>
        <NullableWarning errorMessage={errorMessage} />
        <ContainedButton
          textKey="tx_btn_editAllowance"
          testId="apply_allowance"
          disabled={!!errorMessage || !value?.gte(0)}
          onClicked={() => {
            // An entry above the maximum is cut to it, so that it can still be encoded. toFixed()
            // without an argument writes plain digits, where toString() could give an exponent
            // such as 1e+21.
            if (value) onApply(BigNumber.min(value, highestAllowance(decimals)).toFixed());
            onClose();
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.m },
  foot: { gap: space.s, paddingHorizontal: edge.card },
});
