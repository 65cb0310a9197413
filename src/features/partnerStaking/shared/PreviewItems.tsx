/*
 * Draws the rows of a transaction preview in one card, in the order in which they are given.
 * Titles and contents arrive as finished text, and nothing is calculated or formatted here. The
 * row id is the React key, is handed to `onPressInfo` when the help button is pressed, and decides
 * whether an icon precedes the content.
 */
import { View } from 'react-native';
import { ValidatorIcon } from '@/features/staking/ValidatorItem';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

/**
 * `Provider` is the one id that changes how a row is drawn here. Another id can be added without a
 * change to the view.
 */
export enum PreviewItemId {
  Provider = 'Provider',
  EstimatedReceivedAmount = 'EstimatedReceivedAmount',
  EstimatedAnnualReturn = 'EstimatedAnnualReturn',
  EstimatedApy = 'EstimatedApy',
  TransactionFee = 'TransactionFee',
  /** The partner's fee. */
  MintingFee = 'MintingFee',
  NetworkSecurityFee = 'NetworkSecurityFee',
  EstimatedTime = 'EstimatedTime',
  MinReceivedAmount = 'MinReceivedAmount',
}

export interface UiPreviewItem {
  /**
   * May occur once in a list, since it is the React key.
   */
  id: PreviewItemId;
  title: string;
  /**
   * Stays on one line and is cut if it doesn't fit. In the `Provider` row it is also the name
   * given to the icon.
   */
  content: string;
  /** The logo of the company in this row. Without one, the first letter of its name is shown. */
  iconUrl?: string;
  /** Adds a button that explains the row. */
  hasInfo?: boolean;
  /** Shown larger than the others. */
  isMain?: boolean;
}

interface Props {
  items: readonly UiPreviewItem[];
  /**
   * If this is left out, a row with `hasInfo` still shows its button, but a press does nothing.
   */
  onPressInfo?: (id: PreviewItemId) => void;
}

/** The expected result of a transaction, before it is signed. */
export function PreviewItems({ items, onPressInfo }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The help label begins with the row's title, so that a screen reader can tell several help
  // buttons apart. Its `hitSlop` widens the 16 point icon to 14 + 16 + 14 = 44 points. An empty
  // `iconUrl` becomes `null`, so it counts as no logo.
  return (
    <View style={styles.card}>
      {items.map(({ id, title, content, iconUrl, hasInfo, isMain }) => (
        <View key={id} style={styles.row}>
          <Text variant="support" color="text3" style={styles.text}>
            {title}
          </Text>
          {hasInfo && (
            <Touchable
              aria-label={`${title}: ${t('cmm_help')}`}
              hitSlop={14}
              onPress={() => onPressInfo?.(id)}
            >
              <Icon name="info" size={16} color="text3" />
            </Touchable>
          )}
          <View style={styles.end}>
            {id === PreviewItemId.Provider && (
              <ValidatorIcon size={16} validator={{ name: content, iconUrl: iconUrl || null }} />
            )}
            <Text
              variant={isMain ? 'bodyStrong' : 'supportStrong'}
              numeric
              numberOfLines={1}
              style={styles.text}
            >
              {content}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The content may take up to 65% of the row, which is 195 points of 300, and the title gives way
 * first. The automatic start margin keeps the content at the end of the row when the title is
 * short.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { gap: space.s, padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  // A long title wraps, so that the number isn't cut.
  end: {
    flexShrink: 0,
    maxWidth: '65%',
    marginStart: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.xxs,
  },
  text: { flexShrink: 1 },
}));
