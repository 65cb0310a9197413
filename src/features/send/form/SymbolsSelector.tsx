import type { WalletEntity } from '@/services/wallets/walletEntity';
import { AmountField } from '@/ui/amount/AmountField';
import { MaxButton } from '@/ui/amount/MaxButton';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  coinData: Pick<WalletEntity, 'coinType' | 'symbol' | 'decimals'>;
  /** A plain decimal string in coin units. */
  value: string;
  enoughBalance: boolean;
  onChangeValue: (value: string) => void;
  onPressMaxButton: () => void;
  amountTextMaxLength: number;
  maxButtonLoading: boolean;
  nextButtonLoading: boolean;
  alertText?: string;
  /** The value in the user's currency. */
  fiatText?: string;
  isPressedMaxButton: boolean;
  showMaxButton?: boolean;
}

/** The amount field. */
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
