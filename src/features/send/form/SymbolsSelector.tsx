import type { WalletEntity } from '@/services/wallets/walletEntity';
import { AmountField } from '@/ui/amount/AmountField';
import { MaxButton } from '@/ui/amount/MaxButton';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  coinData: Pick<WalletEntity, 'coinType' | 'symbol' | 'decimals'>;
  /** In coin units, as a plain decimal text. */
  value: string;
  enoughBalance: boolean;
  onChangeValue: (value: string) => void;
  onPressMaxButton: () => void;
  amountTextMaxLength: number;
  maxButtonLoading: boolean;
  nextButtonLoading: boolean;
  alertText?: string;
  /** What the amount is worth. */
  fiatText?: string;
  isPressedMaxButton: boolean;
  showMaxButton?: boolean;
}

/** How much of the coin is sent. */
export function SymbolsSelector({
  coinData,
  value,
  enoughBalance,
  onChangeValue,
  onPressMaxButton,
  amountTextMaxLength,
  maxButtonLoading,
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
          <MaxButton loading={maxButtonLoading} disabled={nextButtonLoading} onPress={onPressMaxButton} />
        )
      }
      coin={coinData}
      decimals={coinData.decimals}
      value={value}
      onChange={onChangeValue}
      maxLength={amountTextMaxLength}
      isInvalid={!enoughBalance}
      error={isPressedMaxButton ? undefined : alertText}
      worthText={fiatText}
    />
  );
}
