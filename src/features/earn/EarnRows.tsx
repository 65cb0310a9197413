import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import { totalRewardOf } from '@/features/staking/positions';
import { getEarnProductType, getEarnProductTypeName } from '@/features/staking/productTypes';
import { getCoinName } from '@/services/coins/coinLookup';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { toRowAmount, toShownAmount } from '@/ui/numbers/shownAmount';
import { toShownApy } from '@/ui/numbers/shownApy';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';
import type { EarnBalanceGroup, EarnProduct, EarnProductGroup } from './earnGroups';

function ApyText({ apy }: { apy?: string }) {
  const { t } = useTranslation();
  return (
    <View>
      <Text variant="bodyStrong" numeric style={{ textAlign: 'right' }}>
        {t('cmm_percent', { value: toShownApy(apy) })}
      </Text>
      <Text variant="support" color="text3" style={{ textAlign: 'right' }}>
        {t('earn_apy_label')}
      </Text>
    </View>
  );
}

interface GroupProps {
  group: EarnProductGroup;
  onPressed: (group: EarnProductGroup) => void;
}

/** What can be earned with a coin, at best. */
export function EarnProductGroupItem({ group, onPressed }: GroupProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { symbol, representativeCoinType, maxApy, hasError, isUvoOnly } = group;
  const isDisabled = hasError || isUvoOnly;
  const note = isUvoOnly ? t('earn_uvoOnly') : hasError ? t('earn_error') : undefined;
  return (
    <Touchable
      style={[styles.row, isDisabled && styles.disabled]}
      disabled={isDisabled}
      testID={`earn_product_${symbol}`}
      onPress={() => onPressed(group)}
    >
      <WalletIcon coinType={representativeCoinType} size={40} style={{ marginEnd: 0 }} />
      <View style={styles.texts}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {symbol}
        </Text>
        {note && (
          <Text variant="support" color="text3">
            {note}
          </Text>
        )}
      </View>
      {!hasError && <ApyText apy={maxApy} />}
    </Touchable>
  );
}

interface ProductProps {
  product: EarnProduct;
  symbol: string;
  /** What the person has in it. */
  stakedAmount?: string;
  onPressed: (product: EarnProduct) => void;
}

/** One of several ways to earn with a coin. */
export function EarnProductItem({ product, symbol, stakedAmount, onPressed }: ProductProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, providerName, maxApy, lockedDays } = product;
  const network = getCoinName(getMainCoin(coinType)) ?? symbol;
  return (
    <Touchable style={styles.row} testID={`earn_product_${product.key}`} onPress={() => onPressed(product)}>
      <WalletIcon coinType={coinType} size={40} style={{ marginEnd: 0 }} />
      <View style={styles.texts}>
        <Text variant="bodyStrong" numberOfLines={2}>
          {getEarnProductTypeName(getEarnProductType(coinType, providerName))}
        </Text>
        <Text variant="support" color="text2" numberOfLines={1}>
          {providerName ? t('earn_on', { provider: providerName, network }) : network}
        </Text>
        <Text variant="support" color="text3">
          {lockedDays === 1
            ? t('earn_day')
            : lockedDays
              ? t('earn_days', { days: lockedDays })
              : t('earn_anytime')}
        </Text>
        {!!readDecimal(stakedAmount)?.gt(0) && (
          <Text variant="supportStrong" numeric>
            {t('earn_yours', { amount: toShownAmount(stakedAmount), symbol })}
          </Text>
        )}
      </View>
      <ApyText apy={maxApy} />
    </Touchable>
  );
}

interface BalanceProps {
  group: EarnBalanceGroup;
  shouldHideAsset: boolean;
  onPressed: (group: EarnBalanceGroup) => void;
}

/** What is staked of a coin on all chains, and what it has brought. */
export function EarnBalanceGroupCard({ group, shouldHideAsset, onPressed }: BalanceProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const { symbol, representativeCoinType, totalStakedAmount, totalStakedFiatAmount, rows } = group;
  const reward = totalRewardOf(rows);
  return (
    <Touchable style={styles.row} testID={`earn_staked_${symbol}`} onPress={() => onPressed(group)}>
      <WalletIcon coinType={representativeCoinType} size={40} style={{ marginEnd: 0 }} />
      <View style={styles.texts}>
        <Text variant="bodyStrong" numberOfLines={1}>
          {symbol}
        </Text>
        {Number(reward) > 0 && (
          <Text variant="support" color="success" numeric>
            {hide(t('earn_reward', { amount: `${toShownAmount(reward)} ${symbol}` }))}
          </Text>
        )}
      </View>
      <View>
        <Text variant="bodyStrong" numeric style={styles.end}>
          {hide(getDisplayFiatAmountText(totalStakedFiatAmount, fiatSymbol))}
        </Text>
        <Text variant="support" color="text3" numeric style={styles.end}>
          {hide(`${toRowAmount(totalStakedAmount)} ${symbol}`)}
        </Text>
      </View>
    </Touchable>
  );
}

/** Nobody offers anything now. */
export function EarnEmpty({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon="landmark"
      title={t('earn_empty_title')}
      description={t('earn_empty_des')}
      buttonText={t('btn_tryAgain')}
      onPress={onRetry}
    />
  );
}

export function EarnHeading({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text variant="supportStrong" color="text2" role="heading" style={styles.heading}>
      {text}
    </Text>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingVertical: space.xs,
    paddingHorizontal: edge.text,
  },
  disabled: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  end: { textAlign: 'right' },
  heading: { paddingHorizontal: edge.text, paddingTop: space.m, paddingBottom: space.xxs },
}));
