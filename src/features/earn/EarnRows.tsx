/*
 * Draws the rows and cards of the earn pages: offers by coin, single products, the user's
 * positions by coin and the overall total. The components load no offers or positions; they turn
 * the groups they are given into texts and report presses through callbacks. Amounts arrive as
 * decimal strings, and an optional amount gets its line only if it is above zero. In a coin's card
 * and its rows the amounts go through a helper that hides them on demand, whereas the product row
 * depends on its caller to leave the amount out.
 */
import { View } from 'react-native';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { totalRewardOf } from '@/features/staking/positions';
import { getEarnProductType, getEarnProductTypeName } from '@/features/staking/productTypes';
import { getCoinName } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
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
import { CoinRow } from '@/ui/list/CoinRow';
import { EmptyState } from '@/ui/list/EmptyState';
import { Row } from '@/ui/list/Row';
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

/** All kinds of Bitcoin addresses are one coin here. */
const toGroupName = (coinType: CoinType, symbol: string) =>
  (isToken(coinType) ? getCoinName(coinType) : CoinUtils.getNetworkName(coinType)) || symbol;

/** For the end of a row. */
function useYield(apy: string | undefined) {
  const { t } = useTranslation();
  // The keys are named after the row props that they fill, because callers spread this object into
  // a row: the percentage takes the place of the value, and its label that of the amount below.
  return { value: t('cmm_percent', { value: toShownApy(apy) }), amount: t('earn_apy_label') };
}

interface GroupProps {
  group: EarnProductGroup;
  /** Shows the label "New". */
  isNew?: boolean;
  /**
   * Gets the whole group, so that the caller can decide between a list of its products and a
   * single one.
   */
  onPressed: (group: EarnProductGroup) => void;
}

/** A coin with the highest reward rate of its products. */
export function EarnProductGroupItem({ group, isNew, onPressed }: GroupProps) {
  const { t } = useTranslation();
  const { symbol, representativeCoinType, maxApy, hasError, isUvoOnly } = group;
  // Both notes can apply and then stand on separate lines; the filter drops the `false` of one
  // that doesn't. Either note disables the row and suppresses the "New" label, but only an error
  // hides the yield as well.
  const notes = [isUvoOnly && t('earn_uvoOnly'), hasError && t('earn_error')].filter(Boolean);
  // Called without a condition, as React requires of hooks, although the result isn't shown for a
  // group with an error.
  const interest = useYield(maxApy);
  return (
    <CoinRow
      coinType={representativeCoinType}
      name={toGroupName(representativeCoinType, symbol)}
      symbol={symbol}
      isOnAnyChain
      tag={isNew && !notes.length && <StatusLabel status={StatusLabelType.Success} text={t('earn_new')} />}
      {...(!hasError && interest)}
      note={notes.join('\n')}
      disabled={hasError || isUvoOnly}
      testID={`earn_product_${symbol}`}
      onPress={() => onPressed(group)}
    />
  );
}

interface ProductProps {
  product: EarnProduct;
  symbol: string;
  /**
   * If it is missing or zero, the row has no line for the user's deposit.
   */
  stakedAmount?: string;
  onPressed: (product: EarnProduct) => void;
}

/**
 * One offer for a coin, with its kind, provider, chain, lock-up time and yield. The kind depends
 * on coin type and provider together: USDC on Base is 'Managed yield' with the provider
 * 'Gauntlet', but 'Lending' with no provider.
 */
export function EarnProductItem({ product, symbol, stakedAmount, onPressed }: ProductProps) {
  const { t } = useTranslation();
  const { coinType, providerName, maxApy, lockedDays } = product;
  // The name of the chain's main coin serves as the network's name, so USDC on Base gives 'Base'.
  // If there is no such name, the symbol takes its place.
  const network = getCoinName(getMainCoin(coinType)) ?? symbol;
  return (
    <Row
      icon={<WalletIcon coinType={coinType} size={40} />}
      title={getEarnProductTypeName(getEarnProductType(coinType, providerName))}
      detail={providerName ? t('earn_on', { provider: providerName, network }) : network}
      {...useYield(maxApy)}
      note={
        <>
          <Text variant="support" color="text3">
            {lockedDays ? t('earn_days', { days: lockedDays }) : t('earn_anytime')}
          </Text>
          {!!readDecimal(stakedAmount)?.gt(0) && (
            <Text variant="supportStrong" numeric>
              {t('earn_yours', { amount: toShownAmount(stakedAmount), symbol })}
            </Text>
          )}
        </>
      }
      testID={`earn_product_${product.key}`}
      onPress={() => onPressed(product)}
    />
  );
}

interface BalanceProps {
  group: EarnBalanceGroup;
  /**
   * Applies to the amounts only: names, kinds and the number of positions stay visible.
   */
  shouldHideAsset: boolean;
  /** Opens a position, even if its product isn't offered any more. */
  onPressed: (row: EarnBalanceRow) => void;
}

/** The total staked amount and reward of a coin, with a row for each position. */
export function EarnBalanceGroupCard({ group, shouldHideAsset, onPressed }: BalanceProps) {
  const { t } = useTranslation();
  const fiatSymbol = useFiatSymbol();
  // Amounts are formatted first and passed through this last. An amount that is added to the card
  // has to be wrapped too, or it would stay readable while assets are hidden.
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const { symbol, representativeCoinType, totalStakedAmount, totalStakedFiatAmount, rows } = group;
  // Summed over all positions, so a reward on one chain still shows in the coin's header. If the
  // first row has none and the second has '0.0000001', the header shows 0.0000001; a sum of zero
  // gets no line.
  const reward = totalRewardOf(rows);
  // A press on the header opens the first position, just as a press on that position's own row
  // does. For a group without rows this is undefined, and the press does nothing.
  const [first] = rows;
  return (
    <View>
      <CoinRow
        coinType={representativeCoinType}
        name={toGroupName(representativeCoinType, symbol)}
        symbol={symbol}
        isOnAnyChain
        detail={
          Number(reward) > 0 ? (
            <Text variant="support" color="success" numeric>
              {hide(t('earn_reward', { amount: toRowAmount(reward) }))}
            </Text>
          ) : undefined
        }
        value={hide(getDisplayFiatAmountText(totalStakedFiatAmount, fiatSymbol))}
        amount={hide(`${toRowAmount(totalStakedAmount)} ${symbol}`)}
        testID={`earn_staked_${symbol}`}
        onPress={() => first && onPressed(first)}
      />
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

/**
 * One position below its coin's header. The three notes are independent of each other and keep
 * their order: unfinished, ready, still leaving. A `leavingAmount` of '0.5' gives the line '0.5
 * USDC · Not ready yet'.
 */
function EarnBalanceRowView({ row, symbol, isAmountShown, shouldHideAsset, onPressed }: RowProps) {
  const { t } = useTranslation();
  const { coinType, screenVersion, providerName: provider, amount, freeAmount, leavingAmount } = row;
  // In the notes only the amount itself is wrapped, so the words around it can still be read while
  // assets are hidden.
  const hide = (text: string) => UiWalletUtils.makeAssetHidden(shouldHideAsset, text);
  const network = getCoinName(getMainCoin(coinType)) ?? symbol;
  // Only a V2 position lets its provider take part in choosing the kind. For other versions the
  // provider still appears in the detail, next to the network.
  const brandName = screenVersion === StakingScreenVersion.V2 ? provider : '';
  return (
    <Row
      // Aligned with the coin's name.
      icon={<View style={{ width: 40 }} />}
      title={<Text variant="support">{getEarnProductTypeName(getEarnProductType(coinType, brandName))}</Text>}
      value={
        isAmountShown && (
          <Text variant="support" numeric>
            {hide(`${toRowAmount(amount)} ${symbol}`)}
          </Text>
        )
      }
      detail={provider ? t('earn_on', { provider, network }) : network}
      note={
        <>
          {row.isUnfinished && (
            <Text variant="support" color="highlight">
              {t('staking_status_notFinished')}
            </Text>
          )}
          {!!readDecimal(freeAmount)?.gt(0) && (
            <Text variant="support" color="highlight" numeric>
              {t('earn_ready', { amount: hide(`${toShownAmount(freeAmount)} ${symbol}`) })}
            </Text>
          )}
          {!!readDecimal(leavingAmount)?.gt(0) && (
            <Text variant="support" color="text3" numeric>
              {`${hide(`${toShownAmount(leavingAmount)} ${symbol}`)} · ${t('staking_status_leaving')}`}
            </Text>
          )}
        </>
      }
      hasArrow
      style={{ minHeight: height.input }}
      testID={`earn_balance_${row.key}`}
      onPress={onPressed}
    />
  );
}

interface TotalProps {
  stakedFiatAmount?: string;
  /**
   * The reward line is left out if this is missing or not above zero, while the line for the total
   * is drawn in any case.
   */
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

/**
 * Stands in for a list without offers. Its button only calls `onRetry`, so loading again is up to
 * the caller.
 */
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

/**
 * The role lets screen readers announce the text as a heading, which its style alone wouldn't do.
 */
export function EarnHeading({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text variant="supportStrong" color="text2" role="heading" style={styles.heading}>
      {text}
    </Text>
  );
}

/**
 * `flex: 1` makes the texts take the width that is left, which pushes the arrow to the end of the
 * card and keeps a long amount from running over it.
 */
const useStyles = makeStyles(({ colors }) => ({
  texts: { flex: 1, gap: 2 },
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
