/*
 * Draws the wallet row of a coin with its name, tag, holding and price. Whether a price is
 * supported shapes the row: without one, it shows only the amount and has no price line.
 * `useHolding` prepares the amount and value for the given currency symbol and visibility, and
 * `CoinRow` lays out the result.
 */
import { StyleSheet } from 'react-native';
import { findContractOfCopy } from '@/chains/wallet/coinFacts';
import { AssetTag, UsdRateStatus } from '@/database/prices/coinPrice';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoinRow } from '@/ui/list/CoinRow';
import { removeParentheses } from '@/ui/names/parentheses';
import { FittingNumber } from '@/ui/numbers/FittingNumber';
import { PriceChangeText } from '@/ui/numbers/PriceChangeText';
import { SubscriptZeroNumberText } from '@/ui/numbers/SubscriptZeroNumberText';
import { useHolding } from '@/ui/numbers/useHolding';
import { Text } from '@/ui/text/Text';
import { corner, edge, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { WALLET_ROW_PREFIX } from '../testIds.table';

interface Props {
  walletItem: UiWalletItem;
  onPress: () => void;
  isShowAddress: boolean;
  fiatSymbol: string;
  shouldHideAsset: boolean;
}

/** A coin with its balance, the value of that, and the price. */
export function CoinItem({ walletItem, onPress, isShowAddress, fiatSymbol, shouldHideAsset }: Props) {
  const { colors } = useTheme();
  const { t } = useTranslation();
  const { coinType, coinName, fiatRate, priceChange, assetTags } = walletItem;
  const hasNoPrice = walletItem.usdRateStatus === UsdRateStatus.NotSupported;
  // The contract replaces the name only if there is no price and `findContractOfCopy` finds one;
  // otherwise `coinName` stays. For example, a Cardano token with the symbol ADA shows its
  // contract without a price, but "Cardano" with one.
  const name = (hasNoPrice && findContractOfCopy(coinType, walletItem.symbol)) || coinName;
  const holding = useHolding(
    { ...walletItem, name: removeParentheses(name), hasNoPrice },
    fiatSymbol,
    shouldHideAsset,
  );
  // Without a price, the amount moves into the `value` slot and the rest of the holding is
  // dropped. If a price is supported but `fiatRate` is still missing, the currency symbol and the
  // change are left out. The `testID` is built from `coinName`, so it stays the same when the
  // contract is shown as the name.
  return (
    <CoinRow
      coinType={coinType}
      name={name}
      tag={!!assetTags.length && <FirstAssetTagLabel tags={assetTags} />}
      {...(hasNoPrice ? { value: holding.amount } : holding)}
      detail={
        !hasNoPrice && (
          <FittingNumber
            addition={fiatRate && priceChange && <PriceChangeText priceChangeObj={priceChange} />}
          >
            <SubscriptZeroNumberText
              value={fiatRate}
              label={t('tokenPage_con_label_marketPrice')}
              prefix={fiatRate && `${fiatSymbol} `}
              textStyle={[textStyle.support, { color: colors.text3 }]}
            />
          </FittingNumber>
        )
      }
      aria-expanded={isShowAddress}
      testID={`${WALLET_ROW_PREFIX}_${coinName}`}
      inset={edge.text - edge.card}
      style={[styles.row, isShowAddress && [styles.unfolded, { backgroundColor: colors.surface }]]}
      onPress={onPress}
    />
  );
}

/**
 * `as const` keeps the text keys as literals for `t`. A tag without an entry here fails the type
 * check at the lookup below.
 */
const TAG_TEXTS = { [AssetTag.Stock]: 'cmm_label_stock' } as const;

export function FirstAssetTagLabel({ tags }: { tags: readonly AssetTag[] }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Only the first tag is shown. An empty list gives undefined here, and so no label.
  const [tag] = tags;
  if (!tag) return null;
  return (
    <Text variant="label" color="text2" style={[styles.tag, { backgroundColor: colors.label }]}>
      {t(TAG_TEXTS[tag])}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: edge.card },
  // Joined with the addresses below.
  unfolded: { borderTopStartRadius: corner.card, borderTopEndRadius: corner.card },
  tag: {
    flexShrink: 0,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: corner.tick,
    overflow: 'hidden',
  },
});
