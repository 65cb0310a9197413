/*
 * Draws one staked position as a row, either as a plain entry, as a link to a next step or as a
 * choice in a radio group. The state text and its colour come from describe, which judges the
 * position at a given time; the same time yields the number of days put into that text. What a
 * press does is up to the list that holds the row.
 */
import { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { countedAmount } from '@/services/staking/stakeAssets';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { daysUntil, describe, type UserStakingDelegation } from './positions';

interface Props {
  position: UserStakingDelegation;
  symbol: string;
  /** For lists that stay open: their rows only render again if something changes. */
  now?: number;
  /**
   * Passed on to describe, so it can change the text and colour of the state.
   */
  shouldAddMore?: boolean;
  /** Undefined if there is nothing to do about the position. */
  onPress?: () => void;
  /** One of several to choose from, inside a `radiogroup`. Undefined outside of such a list. */
  isSelected?: boolean;
  /**
   * Switches to the surface colour meant for rows on a sheet.
   */
  isOnSheet?: boolean;
}

/** A staked position: amount, validator and state. */
export function StakedListItem(props: Props) {
  // Without a time from the list, each render reads the clock anew. A false isSelected isn't the
  // same as a missing one: false is a row that can be chosen but isn't, and it has no arrow, while
  // a missing value with an onPress gives the arrow.
  const { position, symbol, now = Date.now(), shouldAddMore, onPress, isSelected } = props;
  const { t } = useTranslation();
  const styles = useStyles();
  const { key, tone } = describe(position, now, shouldAddMore);
  // Positions in ADA share one fixed title, the others are titled by the label of their holder. If
  // the position names a stake account, its shortened address takes the place of the position's
  // own.
  const { coinType, address, holder, reward, expiration, extra } = position;
  return (
    <Row
      title={coinType === CoinType.ADA ? 'StakeAccount' : CoinUtils.getAddressName(coinType, holder.label)}
      value={`${toShownAmount(countedAmount(position))} ${symbol}`}
      detail={
        <EndsText variant="support" color="text3" text={shortenAddress(extra?.stakeAccount ?? address)} />
      }
      amount={
        <Text variant="support" color={tone} numeric>
          {t(key, {
            amount: toShownAmount(reward),
            symbol,
            days: stringToLocalForDisplay(daysUntil(expiration, now)),
          })}
        </Text>
      }
      hasArrow={onPress && isSelected === undefined}
      isChosen={isSelected}
      inset={space.m}
      style={[styles.card, props.isOnSheet && styles.onSheet]}
      onPress={onPress}
    />
  );
}

/**
 * The sheet style comes second in the row's style array, so its background replaces that of the
 * card.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    marginHorizontal: edge.card,
    marginBottom: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  onSheet: { backgroundColor: colors.surface2_v2 },
}));
