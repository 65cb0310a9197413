import { useState } from 'react';
import { View } from 'react-native';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { corner, face, space, tabular } from '@/ui/theme/scale';
import { textEnd } from '@/ui/theme/textEnd';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { MaxButton } from './MaxButton';

interface Props {
  coinData: Pick<WalletEntity, 'coinType' | 'symbol'>;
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

/** From the largest that holds the whole amount, so that its first digit always shows. */
const SIZES = [
  [10, 22],
  [13, 17],
  [16, 15],
] as const;
const SMALLEST = 13;

const sizeOf = (text: string): number => SIZES.find(([most]) => text.length <= most)?.[1] ?? SMALLEST;

const START = { start: 0, end: 0 };

export function SymbolsSelector({
  coinData: { coinType, symbol },
  value,
  enoughBalance,
  onChangeValue,
  onPressMaxButton,
  amountTextMaxLength,
  maxButtonLoading,
  nextButtonLoading,
  alertText,
  fiatText = '',
  isPressedMaxButton,
  showMaxButton = false,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  const [isFocused, setIsFocused] = useState(false);
  const frame = {
    borderWidth: enoughBalance && !isFocused ? 0 : 1,
    borderColor: enoughBalance ? colors.highlight : colors.error,
  };
  return (
    <View style={styles.field}>
      <FieldTitle title={t('crypto')} isNamedByField>
        {showMaxButton && (
          <MaxButton loading={maxButtonLoading} disabled={nextButtonLoading} onPress={onPressMaxButton} />
        )}
      </FieldTitle>
      <View style={[styles.row, frame]}>
        <View style={styles.coin}>
          <WalletIcon coinType={coinType} size={27.43} style={styles.icon} />
          <Text variant="bodyStrong" numberOfLines={1} style={styles.symbol}>
            {symbol}
          </Text>
        </View>
        <LocalizableAmountInput
          value={value}
          onChangeText={onChangeValue}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          // A long amount shows its first digits.
          selection={isFocused ? undefined : START}
          placeholder="0"
          placeholderTextColor={colors.text4}
          selectionColor={colors.highlight}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={amountTextMaxLength}
          aria-label={t('crypto')}
          aria-invalid={!enoughBalance}
          testID={SetupInputTestIds.amount_text_input}
          style={[styles.input, { textAlign: textEnd(), fontSize: sizeOf(value) }]}
        />
      </View>
      {alertText && !isPressedMaxButton ? (
        <ErrorMessageText message={alertText} />
      ) : (
        <Text variant="support" color="text3" numeric style={styles.fiat}>
          {fiatText}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  field: { gap: space.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 60,
    paddingStart: space.m,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  coin: { flexDirection: 'row', alignItems: 'center', maxWidth: '45%' },
  icon: { marginEnd: space.xs },
  symbol: { flexShrink: 1 },
  fiat: { textAlign: textEnd(), paddingHorizontal: space.m, minHeight: 18 },
  input: {
    ...face.semibold,
    ...tabular,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingEnd: space.m,
    fontSize: 22,
    color: colors.text1,
    // The frame shows where the focus is.
    outlineStyle: 'none' as 'solid',
  },
}));
