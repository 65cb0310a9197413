import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { totalRewardOf } from '@/features/staking/positions';
import { getEarnProductType, getEarnProductTypeName } from '@/features/staking/productTypes';
import { getCoinName } from '@/services/coins/coinLookup';
import {
  type EarnBalanceGroup,
  type EarnBalanceRow,
  type EarnProduct,
  type EarnProductGroup,
  StakingScreenVersion,
} from '@/services/staking/earnGroups';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { EmptyState } from '@/ui/list/EmptyState';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { toRowAmount, toShownAmount } from '@/ui/numbers/shownAmount';
import { toShownApy } from '@/ui/numbers/shownApy';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { readDecimal } from '@/utils/amounts';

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

/** Without the badge of a network: the group's products may be on several. */
const GroupIcon = ({ coinType }: { coinType: CoinType }) => (
  <WalletIcon coinType={coinType} size={40} smallIconVisible={false} style={{ marginEnd: 0 }} />
);

interface GroupProps {
  group: EarnProductGroup;
  /** Shows the label "New". */
  isNew?: boolean;
  onPressed: (group: EarnProductGroup) => void;
}

/** A coin with the highest reward rate of its products. */
export function EarnProductGroupItem({ group, isNew, onPressed }: GroupProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { symbol, representativeCoinType, maxApy, hasError, isUvoOnly } = group;
  const isDisabled = hasError || isUvoOnly;
  const notes = [isUvoOnly && t('earn_uvoOnly'), hasError && t('earn_error')].filter(Boolean);
  return (
    <Touchable
      style={[styles.row, isDisabled && styles.disabled]}
      disabled={isDisabled}
      testID={`earn_product_${symbol}`}
      onPress={() => onPressed(group)}
    >
      <GroupIcon coinType={representativeCoinType} />
      <View style={styles.texts}>
        <View style={styles.named}>
          <Text variant="bodyStrong" numberOfLines={1}>
            {symbol}
          </Text>
          {isNew && !notes.length && <StatusLabel status={StatusLabelType.Success} text={t('earn_new')} />}
        </View>
        {notes.map(note => (
          <Text key={String(note)} variant="support" color="text3">
            {note}
          </Text>
        ))}
      </View>
      {!hasError && <ApyText apy={maxApy} />}
    </Touchable>
  );
}

interface ProductProps {
  product: EarnProduct;
  symbol: string;
  stakedAmount?: string;
  onPressed: (product: EarnProduct) => void;
}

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
          {lockedDays ? t('earn_days', { days: lockedDays }) : t('earn_anytime')}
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
  /** Opens a position, even if its product isn't offered any more. */
  onPressed: (row: EarnBalanceRow) => void;
}

/** The total staked amount and reward of a coin, with a row for each position. */
export function EarnBalanceGroupCard({ group, shouldHideAsset, onPressed }: BalanceProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const { symbol, representativeCoinType, totalStakedAmount, totalStakedFiatAmount, rows } = group;
  const reward = totalRewardOf(rows);
  const [first] = rows;
  return (
    <View>
      <Touchable
        style={styles.row}
        testID={`earn_staked_${symbol}`}
        onPress={() => first && onPressed(first)}
      >
        <GroupIcon coinType={representativeCoinType} />
        <View style={styles.texts}>
          <Text variant="bodyStrong" numberOfLines={1}>
            {symbol}
          </Text>
          {Number(reward) > 0 && (
            <Text variant="support" color="success" numeric>
              {hide(t('earn_reward', { amount: toRowAmount(reward) }))}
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
      {rows.map(row => (
        <EarnBalanceRowView
          key={row.key}
          row={row}
          symbol={symbol}
          // A single row would only repeat the total.
          isAmountShown={rows.length > 1}
          shouldHideAsset={shouldHideAsset}
          onPressed={() => onPressed(row)}
        />
      ))}
    </View>
  );
}

interface RowProps {
  row: EarnBalanceRow;
  symbol: string;
  isAmountShown: boolean;
  shouldHideAsset: boolean;
  onPressed: () => void;
}

function EarnBalanceRowView({ row, symbol, isAmountShown, shouldHideAsset, onPressed }: RowProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { coinType, screenVersion, providerName: provider, amount, freeAmount, isUnfinished } = row;
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const network = getCoinName(getMainCoin(coinType)) ?? symbol;
  const brandName = screenVersion === StakingScreenVersion.V2 ? provider : '';
  return (
    <Touchable style={styles.place} testID={`earn_balance_${row.key}`} onPress={onPressed}>
      <View style={styles.texts}>
        <Text variant="support">{getEarnProductTypeName(getEarnProductType(coinType, brandName))}</Text>
        <Text variant="support" color="text3" numberOfLines={1}>
          {provider ? t('earn_on', { provider, network }) : network}
        </Text>
        {isUnfinished && (
          <Text variant="support" color="highlight">
            {t('staking_status_notFinished')}
          </Text>
        )}
        {!!readDecimal(freeAmount)?.gt(0) && (
          <Text variant="support" color="highlight" numeric>
            {t('earn_ready', { amount: hide(`${toShownAmount(freeAmount)} ${symbol}`) })}
          </Text>
        )}
      </View>
      {isAmountShown && (
        <Text variant="support" numeric>
          {hide(`${toRowAmount(amount)} ${symbol}`)}
        </Text>
      )}
      <Icon name="chevron-right" size={16} color="text3" />
    </Touchable>
  );
}

interface TotalProps {
  stakedFiatAmount?: string;
  rewardFiatAmount?: string;
  onPressed: () => void;
}

/** The total value and rewards in the user's currency. */
export function EarnBalanceCard({ stakedFiatAmount, rewardFiatAmount, onPressed }: TotalProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const fiatSymbol = useFiatSymbol();
  return (
    <Touchable style={styles.total} testID="earn_balance" onPress={onPressed}>
      <View style={styles.texts}>
        <Text variant="support" color="text3">
          {t('sk_earnBalance_title')}
        </Text>
        <Text variant="title" numeric numberOfLines={1}>
          {getDisplayFiatAmountText(stakedFiatAmount, fiatSymbol)}
        </Text>
        {!!readDecimal(rewardFiatAmount)?.gt(0) && (
          <Text variant="support" color="success" numeric>
            {t('sk_earnBalance_des_totalReward', {
              amount: getDisplayFiatAmountText(rewardFiatAmount, fiatSymbol),
            })}
          </Text>
        )}
      </View>
      <Icon name="chevron-right" size={16} color="text3" />
    </Touchable>
  );
}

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

const useStyles = makeStyles(({ colors }) => ({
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
  named: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  end: { textAlign: 'right' },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 52,
    paddingVertical: space.xs,
    // Aligned with the coin's name.
    paddingStart: edge.text + 40 + space.s,
    paddingEnd: edge.text,
  },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    margin: edge.card,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  heading: { paddingHorizontal: edge.text, paddingTop: space.m, paddingBottom: space.xxs },
}));
