/*
 * Shows the staked total of a coin with its value in fiat and, if there are any, the rewards. A
 * total of zero is an amount like any other, while an undefined one shows a placeholder next to
 * the symbol. Heights are reserved so that values can arrive late without moving the page.
 */
import { StyleSheet, View } from 'react-native';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { edge, space, textStyle } from '@/ui/theme/scale';
import { readDecimal } from '@/utils/amounts';

interface Props {
  /**
   * Falls back to the general wording for the total.
   */
  title?: string;
  /**
   * Just the two fields needed, so a caller doesn't have to hold a whole wallet.
   */
  wallet: Pick<WalletEntity, 'symbol' | 'usdRate'>;
  /** In coin units; undefined while loading. */
  total?: string;
  /**
   * Left out if it is missing or doesn't read as a number above zero.
   */
  reward?: string;
}

/** The staked amount of a coin, its value and its rewards. */
export function StakingTotalAssetView({ title, wallet, total, reward }: Props) {
  const { t } = useTranslation();
  const { symbol } = wallet;
  // Hooks must run on each render, so this one is called even while the total is unknown.
  const worth = useAmountInFiat(wallet, total ?? '');
  return (
    <View style={styles.box}>
      <Text variant="support" color="text3">
        {title ?? t('staking_total')}
      </Text>
      <FittingNumber style={styles.figure}>
        <Text variant="title" numeric numberOfLines={1} testID="staking_total_amount">
          {total === undefined ? UNKNOWN_AMOUNT : toShownAmount(total)}
          <Text variant="title" color="text3">{` ${symbol}`}</Text>
        </Text>
      </FittingNumber>
      {/* The line is always there, so that nothing moves when a price or reward arrives. */}
      <View style={styles.line}>
        <Text variant="support" color="text3" numeric>
          {worth}
        </Text>
        {!!readDecimal(reward)?.gt(0) && (
          <Text variant="support" color="success" numeric>
            {t('staking_earned', { amount: toShownAmount(reward), symbol })}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The figure has the height of one title line whatever size its text is drawn at, and the line
 * below keeps at least one line of support text.
 */
const styles = StyleSheet.create({
  box: { gap: space.xxs, paddingHorizontal: edge.text, paddingTop: space.m },
  figure: { height: textStyle.title.lineHeight },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.s,
    minHeight: textStyle.support.lineHeight,
  },
});
