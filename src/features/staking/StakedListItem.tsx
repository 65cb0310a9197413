import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { countedAmount } from '@/services/staking/stakeAssets';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { textEnd } from '@/ui/theme/textEnd';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { daysUntil, describe, type UserStakingDelegation } from './positions';

interface Props {
  position: UserStakingDelegation;
  symbol: string;
  /** For lists that stay open: their rows only render again if something changes. */
  now?: number;
  shouldAddMore?: boolean;
  /** Undefined if there is nothing to do about the position. */
  onPress?: () => void;
  /** One of several to choose from, inside a `radiogroup`. Undefined outside of such a list. */
  isSelected?: boolean;
  isOnSheet?: boolean;
}

/** A staked position: amount, validator and state. */
export function StakedListItem(props: Props) {
  const { position, symbol, now = Date.now(), shouldAddMore, onPress, isSelected } = props;
  const isChoice = isSelected !== undefined;
  const { t } = useTranslation();
  const styles = useStyles();
  const { key, tone } = describe(position, now, shouldAddMore);
  const { coinType, address, holder, reward, expiration, extra } = position;
  const content = (
    <>
      <View style={styles.line}>
        <Text variant="bodyStrong" numberOfLines={1} style={styles.name}>
          {coinType === CoinType.ADA ? 'StakeAccount' : CoinUtils.getAddressName(coinType, holder.label)}
        </Text>
        <Text variant="bodyStrong" numeric>{`${toShownAmount(countedAmount(position))} ${symbol}`}</Text>
      </View>
      <View style={styles.line}>
        <EndsText variant="support" color="text3" text={shortenAddress(extra?.stakeAccount ?? address)} />
        <Text variant="support" color={tone} numeric style={styles.status}>
          {t(key, {
            amount: toShownAmount(reward),
            symbol,
            days: stringToLocalForDisplay(daysUntil(expiration, now)),
          })}
        </Text>
        {isChoice ? (
          <RadioMark isSelected={!!isSelected} />
        ) : (
          onPress && <Icon name="chevron-right" size={16} color="text3" />
        )}
      </View>
    </>
  );
  const style = [styles.card, props.isOnSheet && styles.onSheet, isSelected && styles.selected];
  if (!onPress) {
    return (
      <View accessible style={style}>
        {content}
      </View>
    );
  }
  return (
    <Touchable
      style={style}
      {...(isChoice && { role: 'radio', 'aria-checked': isSelected })}
      onPress={onPress}
    >
      {content}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    justifyContent: 'center',
    gap: space.xxs,
    minHeight: height.row,
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.surface,
    backgroundColor: colors.surface,
  },
  onSheet: { borderColor: colors.surface2_v2, backgroundColor: colors.surface2_v2 },
  selected: { borderColor: colors.highlight },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { flex: 1 },
  /** An amount stays whole: the address beside it gives way. */
  status: { flexGrow: 1, flexShrink: 0, maxWidth: '70%', textAlign: textEnd() },
}));
