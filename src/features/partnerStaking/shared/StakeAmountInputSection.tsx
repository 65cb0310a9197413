/*
 * Draws the amount field of a deposit or withdrawal, with its fiat worth, its error and the
 * available balance. It checks no amount itself: the typed value comes in `amount.field` and the
 * verdict in `uiStakeAmountInfo`, and this code picks the matching text and marks the field. The
 * inscription option and the top-up link appear when the parent passes the props for them.
 */
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { ExcludeInscriptionView } from '@/features/send/form/ExcludeInscriptionView';
import { TopUpLink } from '@/features/staking/TopUpLink';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { AmountField } from '@/ui/amount/AmountField';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import type { AmountWish } from '@/ui/amount/useAmountWish';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { UNKNOWN_AMOUNT } from '@/ui/numbers/localNumbers';
import { toShownAmount, toShownFee } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { StakeAmountError, type UiStakeAmountInfo } from './stakeAmount';

/**
 * The shape of a `useState` pair, value first and setter second, so a parent can hand over its
 * state as it is.
 */
type State<T> = readonly [T, (value: T) => void];

interface Props {
  coinType: CoinType;
  amount: AmountWish;
  /** Only for Bitcoin: whether outputs with inscriptions are left unspent. */
  excludeInscriptionState?: State<boolean>;
  /** Replaces the usual label of the balance. */
  balanceTitle?: string;
  /**
   * May be undefined and then goes to `toShownAmount` as it is. The placeholder for an unknown
   * amount is chosen by `addressBalanceLoading` alone.
   */
  addressBalance: string | undefined;
  addressBalanceLoading?: boolean;
  uiStakeAmountInfo: UiStakeAmountInfo;
  /** The address for buying or receiving more of the coin. */
  topUpAddress?: string;
}

/**
 * As a full record, this fails to compile when the enum gets a member without a text. Each text is
 * offered the minimum amount and the symbol, whichever error it belongs to.
 */
const ERRORS: Readonly<Record<StakeAmountError, TextKey>> = {
  [StakeAmountError.LowerThanMinStakeAmount]: 'sk_error_least',
  [StakeAmountError.BalanceNotEnough]: 'sk_error_balance',
  [StakeAmountError.InscriptionRefreshFailed]: 'sk_error_inscriptions',
};

/** The amount field for deposits and withdrawals, with the available balance. */
export function StakeAmountInputSection({
  coinType,
  amount: { field },
  excludeInscriptionState,
  balanceTitle,
  addressBalance,
  addressBalanceLoading = false,
  uiStakeAmountInfo: { stakeAmountError, minStakeAmount },
  topUpAddress,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const symbol = getSymbol(coinType);
  const decimals = getDecimal(coinType);
  // The rate comes from a wallet of the same coin and is undefined if none is found.
  const usdRate = useOneWalletByFilter({ coinType })?.usdRate;
  const worthText = useAmountInFiat({ usdRate }, field.value);
  // Marks the field as invalid, and does nothing to any button. A failed inscription refresh shows
  // its message without the mark, because the typed amount isn't what went wrong. So
  // `BalanceNotEnough` gives true, while `InscriptionRefreshFailed` and no error give false.
  const isBlocked = !!stakeAmountError && stakeAmountError !== StakeAmountError.InscriptionRefreshFailed;
  // The order of the props around `{...field}` matters. Those after it, such as `decimals` and
  // `error`, win over a property of the same name in `field`, while those before it would be
  // overwritten.
  return (
    <View style={styles.section}>
      <AmountField
        title={t('sk_amount')}
        titleEnd={topUpAddress && <TopUpLink coinType={coinType} address={topUpAddress} />}
        coin={{ coinType, symbol }}
        {...field}
        decimals={decimals}
        worthText={worthText}
        isInvalid={isBlocked}
        error={
          stakeAmountError && t(ERRORS[stakeAmountError], { amount: toShownFee(minStakeAmount), symbol })
        }
      />
      <View style={styles.balance}>
        <Text variant="support" color="text3" style={styles.fill}>
          {balanceTitle ?? t('balance')}
        </Text>
        <Text variant="supportStrong" numeric>
          {`${addressBalanceLoading ? UNKNOWN_AMOUNT : toShownAmount(addressBalance)} ${symbol}`}
        </Text>
      </View>
      {excludeInscriptionState && (
        <ExcludeInscriptionView
          excludeInscription={excludeInscriptionState[0]}
          setExcludeInscription={excludeInscriptionState[1]}
        />
      )}
    </View>
  );
}

/**
 * `fill` lets the title take the free width, which pushes the balance to the end of its row.
 */
const useStyles = makeStyles(({ colors }) => ({
  section: { gap: space.s },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  fill: { flex: 1 },
}));
