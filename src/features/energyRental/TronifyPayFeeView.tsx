/*
 * Draws the fee section of a token transfer: which coin pays, whether energy is rented, and what
 * the transfer costs with that choice. The form owns the values and passes them in as props, and
 * presses go back to it through callbacks. Under maintenance or with enough energy, there is
 * nothing to choose, and only the fee without renting is shown. A loading view with the same frame
 * and row style stands in until the fees are known.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { NullableWarning } from '@/features/sign/confirmation/funds/NullableWarning';
import type { ReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useRevealed } from '@/ui/form/revealError';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { StatusLabel, StatusLabelType } from '@/ui/status/StatusLabel';
import { WarningCard } from '@/ui/status/WarningCard';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BigNumber } from '@/utils/decimal';

/** A fee with its value in the user's currency. */
export interface FeeAmountInfo {
  /**
   * Decimal text, which `getSavings` hands to `BigNumber` without going through a floating-point
   * number.
   */
  amount: string;
  symbol: string;
  /** Empty if the price is unknown. */
  worthText: string;
}

export interface PayFeeViewProps {
  /** The coin that pays the fee: TRX or USDT. */
  coinType?: CoinType;
  /**
   * Makes the rental fee the main amount, unless one of the two flags below rules renting out.
   */
  isEnergyLeaseEnabled?: boolean;
  onEnergyLeaseToggle?: () => void;
  /** The fees without and with rented energy, both in the paying coin. */
  originalFee?: FeeAmountInfo;
  rentalFee?: FeeAmountInfo;
  /**
   * Takes away the coin choice and the lease row, and shows a warning instead. It wins over
   * `isEnergySufficient` if both are set.
   */
  isUnderMaintenance?: boolean;
  /**
   * Renting is pointless then, so its row is replaced by a note under the fee.
   */
  isEnergySufficient?: boolean;
  /** The user was told to pay in another coin: the form scrolls here. */
  isCoinWanted?: boolean;
  /** The coin of which the address doesn't have enough for the fee. */
  missingSymbol?: string;
  /** Where that can be received. */
  receiveLink?: ReceiveLink;
  /**
   * Called when the coin row is pressed, with USDT chosen as well as with TRX.
   */
  onTRXSelectPress: () => void;
  onPressInfoIcon: () => void;
}

/** Undefined if renting costs more or a price is missing. */
export const getSavings = (original?: FeeAmountInfo, rental?: FeeAmountInfo): string | undefined => {
  // A missing fee isn't zero. Counting it as such would show a saving that nobody knows.
  if (!original || !rental) return undefined;
  // Only the amounts are compared, so both must be in the same coin.
  const saved = new BigNumber(original.amount).minus(rental.amount);
  // Rounded down, so that the label doesn't promise too much: 13.379 without and 6.5 with renting
  // leave 6.879, which becomes 6.87. Equal fees give no saving.
  return saved.gt(0) ? saved.toFixed(2, BigNumber.ROUND_DOWN) : undefined;
};

/** Compares the fees of a token transfer on Tron with and without rented energy. */
export function TronifyPayFeeView({
  coinType = CoinType.TRX,
  isEnergyLeaseEnabled = false,
  onEnergyLeaseToggle,
  originalFee,
  rentalFee,
  isUnderMaintenance = false,
  isEnergySufficient = false,
  isCoinWanted = false,
  missingSymbol,
  receiveLink,
  onTRXSelectPress,
  onPressInfoIcon,
}: PayFeeViewProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Follows the default of `coinType`: whatever isn't USDT is shown as TRX.
  const symbol = coinType === CoinType.TRX_USDT ? 'USDT' : 'TRX';
  // Both fees may be known while the switch is off, but then nothing is saved yet.
  const savings = isEnergyLeaseEnabled ? getSavings(originalFee, rentalFee) : undefined;
  // `isEnergyLeaseEnabled` may still be true in these cases, so the fee row below has to test this
  // as well, or it would show a rental fee that doesn't apply.
  const isPlain = isUnderMaintenance || isEnergySufficient;
  // With 13.5 TRX without renting, 6.2 TRX with it and the switch on, the label gets 7.30, and the
  // fee row shows the rental fee with the other one below it for comparison. With the switch off,
  // only the 13.5 remains and the label is gone. Paying in USDT has no switch, and the note about
  // savings stays even if no saving can be worked out.
  return (
    <Frame isRevealed={isCoinWanted}>
      <PayRow coinType={coinType} symbol={symbol} onPress={isPlain ? undefined : onTRXSelectPress} />
      {!isPlain && (
        <View style={styles.row}>
          <View style={styles.lease}>
            <View style={styles.title}>
              <Text>{t('payFee_subtitle_energyLease')}</Text>
              <Touchable
                aria-label={t('rentEnergy_helpModal_title')}
                hitSlop={14}
                testID="rent_energy_help"
                onPress={onPressInfoIcon}
              >
                <Icon name="info" size={18} color="text3" />
              </Touchable>
            </View>
            {savings && (
              <StatusLabel
                status={StatusLabelType.Success}
                text={t('payFee_des_savingAmount', { amount: stringToLocalForDisplay(savings), symbol })}
              />
            )}
            {(savings || coinType === CoinType.TRX_USDT) && (
              <Text variant="support" color="text3">
                {t('payFee_des_alreadySavings')}
              </Text>
            )}
          </View>
          {coinType === CoinType.TRX && (
            <Switch
              value={isEnergyLeaseEnabled}
              label={t('payFee_subtitle_energyLease')}
              testID="rent_energy_switch"
              onValueChange={onEnergyLeaseToggle}
            />
          )}
        </View>
      )}
      {/* Not above the switch, or it would move away from the finger that has just pressed it. */}
      {missingSymbol && (
        <View style={styles.hint}>
          <NullableWarning
            errorMessage={t('sk_error_insufficientFee', { symbol: missingSymbol })}
            link={receiveLink}
          />
        </View>
      )}
      <View style={styles.row}>
        <Text style={styles.fill}>{t('payFee_subTitle_estimatedFee')}</Text>
        <View style={styles.fees}>
          {!isEnergyLeaseEnabled || isPlain ? (
            <FeeAmountText fee={originalFee} testID="pay_fee" />
          ) : (
            <>
              <FeeAmountText fee={rentalFee} testID="pay_fee" />
              {originalFee && (
                <Text variant="support" color="text3" numeric testID="pay_fee_without">
                  {t('payFee_des_without', {
                    fee: `${toShownFee(originalFee.amount)} ${originalFee.symbol}`,
                  })}
                </Text>
              )}
            </>
          )}
        </View>
      </View>
      {isEnergySufficient && !isUnderMaintenance && (
        <Text variant="support" color="success" style={styles.hint}>
          {t('payFee_des_energySufficientTryRental')}
        </Text>
      )}
      {isUnderMaintenance && <WarningCard text={t('rentEnergy_con_des_maintenance')} style={styles.hint} />}
    </Frame>
  );
}

/** As high as the loaded content. */
export function PayFeeLoadingView() {
  // The three placeholders stand for the coin, the lease and the fee. They share the `row` style
  // with the real rows, so a change of its minimum height reaches both views.
  const styles = useStyles();
  return (
    <Frame>
      <LoadingShape>
        {[0, 1, 2].map(row => (
          <View key={row} style={styles.row}>
            <View style={styles.fill}>
              <ShapeBar style={styles.short} />
            </View>
            <ShapeBar style={styles.long} />
          </View>
        ))}
      </LoadingShape>
    </Frame>
  );
}

/**
 * Used by the loaded and the loading view, so title and card stay in place when one replaces the
 * other. The ref is on the outer view, so that revealing the section includes its title.
 */
function Frame({ isRevealed = false, children }: { isRevealed?: boolean; children: ReactNode }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View ref={useRevealed(isRevealed)} style={styles.frame}>
      <FieldTitle title={t('payFee_title')} />
      <View style={styles.card}>{children}</View>
    </View>
  );
}

/**
 * Without `onPress`, the row is disabled and loses its arrow, so that it reads as information and
 * not as a choice.
 */
function PayRow({ coinType, symbol, onPress }: { coinType: CoinType; symbol: string; onPress?: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable style={styles.row} disabled={!onPress} testID="pay_fee_coin" onPress={onPress}>
      <Text style={styles.fill}>{t('payFee_label_payWith')}</Text>
      <WalletIcon coinType={coinType} size={24} />
      <Text variant="bodyStrong">{symbol}</Text>
      {onPress && <Icon name="chevron-down" size={16} color="text3" />}
    </Touchable>
  );
}

/**
 * Also drawn while the fee is missing: the symbol is then empty, and `trim` removes the space that
 * was meant for it. An unknown price just leaves out the second part.
 */
function FeeAmountText({ fee, testID }: { fee?: FeeAmountInfo; testID: string }) {
  return (
    <Text variant="bodyStrong" numeric testID={testID}>
      {`${toShownFee(fee?.amount)} ${fee?.symbol ?? ''}`.trim()}
      {!!fee?.worthText && <Text color="text3">{` ${fee.worthText}`}</Text>}
    </Text>
  );
}

/**
 * `minWidth: 0` lets a long text shrink beside its neighbours instead of pushing them out of the
 * row. The rows have a minimum height and not a fixed one, because the lease row grows with its
 * label and note.
 */
const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1, minWidth: 0 },
  frame: { gap: space.xs },
  card: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: 52 },
  lease: { flex: 1, gap: space.xxs, paddingVertical: space.xs },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fees: { alignItems: 'flex-end' },
  hint: { marginBottom: space.xs },
  short: { width: 96, height: 14 },
  long: { width: 72, height: 14 },
}));
