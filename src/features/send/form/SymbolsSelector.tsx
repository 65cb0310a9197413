/*
 * Fits the general amount field to the send form. The value and its change handler go straight
 * through, while what the form knows about the balance, the alert and the Max button is turned
 * into the field's own props. It keeps no state, so the caller owns the text and what Max does to
 * it.
 */
import type { ComponentProps } from 'react';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { AmountField } from '@/ui/amount/AmountField';
import { MaxButton } from '@/ui/amount/MaxButton';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props
  extends Pick<
    ComponentProps<typeof AmountField>,
    'value' | 'onChange' | 'isWaiting' | 'isUsedUp' | 'usedUpText' | 'isPart'
  > {
  coinData: Pick<WalletEntity, 'coinType' | 'symbol' | 'decimals'>;
  /**
   * False marks the field as invalid even if there is no alertText.
   */
  enoughBalance: boolean;
  onPressMaxButton: () => void;
  amountTextMaxLength: number;
  /**
   * Blocks the Max button; the field itself stays as it is.
   */
  nextButtonLoading: boolean;
  alertText?: string;
  /** The value in the user's currency. */
  fiatText?: string;
  /**
   * While true, alertText is held back, but the invalid mark from enoughBalance remains.
   */
  isPressedMaxButton: boolean;
  showMaxButton?: boolean;
}

/** The amount field. */
export function SymbolsSelector({
  coinData,
  value,
  onChange,
  isWaiting = false,
  isUsedUp,
  usedUpText,
  isPart,
  enoughBalance,
  onPressMaxButton,
  amountTextMaxLength,
  nextButtonLoading,
  alertText,
  fiatText,
  isPressedMaxButton,
  showMaxButton = false,
}: Props) {
  const { t } = useTranslation();
  return (
    <AmountField
      title={t('crypto')}
      titleEnd={
        showMaxButton && (
          <MaxButton loading={isWaiting} disabled={nextButtonLoading} onPress={onPressMaxButton} />
        )
      }
      coin={coinData}
      decimals={coinData.decimals}
      value={value}
      onChange={onChange}
      isWaiting={isWaiting}
      isUsedUp={isUsedUp}
      usedUpText={usedUpText}
      isPart={isPart}
      maxLength={amountTextMaxLength}
      isInvalid={!enoughBalance}
      error={isPressedMaxButton ? undefined : alertText}
      worthText={fiatText}
    />
  );
}
