/*
 * Draws an input for an amount beside its coin, with one line below for either an error or the
 * worth, and optional buttons for shares of the balance. The amount, the chosen share and the
 * waiting state belong to the parent. Typed text goes out through `onChange` and comes back as
 * `value`, and a pressed share goes out through `onPressShare` and comes back as `share`. The only
 * state kept here is the focus, which decides the frame and whether the caret is pinned to the
 * start.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { ChainLabel } from '@/ui/names/ChainLabel';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { toPercentText } from '@/ui/numbers/percentText';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, face, height, space, tabular } from '@/ui/theme/scale';
import { textEnd } from '@/ui/theme/textEnd';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { isDecimalPlacesTooLong } from '@/utils/amounts';
import { WaitingDots } from './WaitingDots';

interface Props {
  /**
   * Also the accessible name of the input.
   */
  title: string;
  /** Shown at the end of the title's line: a `MaxButton` or the balance. */
  titleEnd?: ReactNode;
  coin: { coinType: CoinType; symbol: string };
  /** In coin units, as a decimal string. */
  value: string;
  onChange: (value: string) => void;
  /** The maximum number of decimals. With 0, only whole numbers can be typed. */
  decimals: number;
  maxLength?: number;
  isInvalid?: boolean;
  /** An error message. Without one, the value in the user's currency is shown. */
  error?: string;
  /**
   * Its line keeps a minimum height of 18, so an undefined text doesn't make the field collapse.
   */
  worthText?: string;
  /** Fields on a sheet need another background colour. */
  isOnSheet?: boolean;
  /** Adds buttons for a share of the balance. 1 is the whole balance. */
  onPressShare?: (share: number) => void;
  /** The share that the amount follows. These come from `useAmountWish`. */
  share?: number;
  /**
   * Greys the amount, hides the note about parts and puts dots on the button of the chosen share.
   * The input can still be edited meanwhile, so the parent has to expect `onChange` while it
   * waits.
   */
  isWaiting?: boolean;
  /**
   * Marks the field as invalid and shows `usedUpText`, or the fee message without one, unless
   * `error` is given.
   */
  isUsedUp?: boolean;
  /** What takes all of it, if it isn't the fee. */
  usedUpText?: string;
  /** "Max" has filled in what fits into one payment, and there is more. */
  isPart?: boolean;
}

/** The largest font size that fits is used, so that the first digit is always visible. */
const SIZES = [
  [10, 22],
  [13, 17],
  [16, 15],
] as const;
/**
 * For texts of more than 16 characters, which no entry of `SIZES` covers.
 */
const SMALLEST = 13;

/**
 * The entries must stay sorted by length, because the first match wins. "0.12345678" has 10
 * characters and gets 22, one more character gives 17, and 14 to 16 characters give 15.
 */
const sizeOf = (text: string): number => SIZES.find(([most]) => text.length <= most)?.[1] ?? SMALLEST;

/**
 * Passed as the selection only while the field isn't focused. During focus the selection is
 * undefined, so that the user can move the caret freely.
 */
const START = { start: 0, end: 0 };

/**
 * The chosen share is found with `===`, so the parent has to hand back the very number it
 * received. 0.25 is labelled by `toPercentText(25)`, and 1 by the text for "MAX".
 */
const SHARES = [0.25, 0.5, 0.75, 1];

export function AmountField(props: Props) {
  const { title, titleEnd, coin, value, onChange, decimals, maxLength, onPressShare, isWaiting } = props;
  const { t } = useTranslation();
  const feeSymbol = isToken(coin.coinType) ? coin.symbol : nameFeeCoin(coin.coinType);
  const usedUpText = props.usedUpText ?? t('sendError_fee_title', { feeSymbol });
  // The parent's own error takes precedence over the used-up text. Only undefined falls through:
  // an empty string suppresses the used-up text as well, and the worth is shown.
  const error = props.error ?? (props.isUsedUp ? usedUpText : undefined);
  // Doesn't look at `error`: a parent that passes a message and wants the red frame has to set
  // `isInvalid` too.
  const isInvalid = props.isInvalid || props.isUsedUp;
  const { colors } = useTheme();
  const styles = useStyles();
  const [isFocused, setIsFocused] = useState(false);
  // Falsy when the field isn't on a sheet. Style arrays skip such entries, so the row and the
  // share buttons then keep the background from their own styles.
  const ground = props.isOnSheet && { backgroundColor: colors.surface2_v2 };
  // Invalid wins over focused, so a wrong amount keeps its red frame while it is being corrected.
  const frame = {
    borderWidth: isInvalid || isFocused ? 1 : 0,
    borderColor: isInvalid ? colors.error : colors.highlight,
  };
  return (
    <View style={styles.field}>
      <FieldTitle title={title} isNamedByField>
        {titleEnd}
      </FieldTitle>
      <View style={[styles.row, ground, frame]}>
        <View style={styles.coin}>
          <WalletIcon coinType={coin.coinType} size={27.43} style={styles.icon} />
          <View style={styles.names}>
            <Text variant="bodyStrong" numberOfLines={1}>
              {coin.symbol}
            </Text>
            <ChainLabel coinType={coin.coinType} shownName={coin.symbol} />
          </View>
        </View>
        <LocalizableAmountInput
          value={value}
          onChangeText={text => {
            // Text with too many decimals is dropped, not cut: `onChange` isn't called and `value`
            // stays what it was. With 2 decimals, typing a third after "1.23" leaves "1.23".
            if (!isDecimalPlacesTooLong(decimals, text)) onChange(text);
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          // Show the beginning of long amounts.
          selection={isFocused ? undefined : START}
          placeholder="0"
          placeholderTextColor={colors.text4}
          selectionColor={colors.highlight}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={maxLength}
          aria-label={title}
          aria-invalid={isInvalid}
          aria-busy={isWaiting}
          testID={SetupInputTestIds.amount_text_input}
          style={[
            styles.input,
            { textAlign: textEnd(), fontSize: sizeOf(value) },
            isWaiting && { color: colors.text4 },
          ]}
        />
      </View>
      {error ? (
        <ErrorMessageText message={error} />
      ) : (
        <Text variant="support" color="text3" numeric style={styles.worth}>
          {props.worthText}
        </Text>
      )}
      {props.isPart && !isWaiting && !error && (
        <Text variant="support" color="text3" style={styles.note}>
          {t('send_des_maxInParts')}
        </Text>
      )}
      {onPressShare && (
        <View style={styles.shares}>
          {SHARES.map(share => (
            <Touchable
              key={share}
              style={[styles.share, ground, share === props.share && { borderColor: colors.highlight }]}
              aria-label={share === 1 ? t('MAX') : toPercentText(share * 100)}
              aria-pressed={share === props.share}
              onPress={() => onPressShare(share)}
            >
              {isWaiting && share === props.share ? (
                <WaitingDots />
              ) : (
                <Text variant="supportStrong" color="highlight" numeric>
                  {share === 1 ? t('MAX') : toPercentText(share * 100)}
                </Text>
              )}
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The coin takes at most 45% of the row, and `minWidth: 0` lets the input shrink into the rest.
 * The input's font size of 22 is overridden by `sizeOf` on every render. Share buttons always have
 * a border, transparent at first, so that choosing one changes its colour but not its layout.
 */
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
  names: { flexShrink: 1 },
  shares: { flexDirection: 'row', gap: space.xs },
  share: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: height.touch,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  worth: { textAlign: 'right', paddingHorizontal: space.m, minHeight: 18 },
  note: { paddingHorizontal: space.m },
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
    // The frame already shows the focus.
    ...noOutline,
  },
}));
