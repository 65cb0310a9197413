/*
 * Turns a plain description of an option into a `Row`. The item names its icons by type and gives
 * its texts directly or as translation keys; the component looks up the drawing and derives check
 * mark and arrow from `rightIcon`. It stores nothing, so a selection or a badge changes only when
 * the caller passes a changed item.
 */
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

export enum SettingIconType {
  /** A check mark, shown if the option is selected. */
  CHECK = 'check',
  /** For options that open another page. */
  ARROW = 'arrow',
  ADDRESS_BOOK = 'addressBook',
  CUSTOM_NETWORKS = 'customNetworks',
  CHANGE_FIAT = 'changeFiat',
  CARD = 'card',
  UPDATE_BALANCE = 'updateBalance',
  SECURITY = 'security',
  DELETE_WALLET = 'deleteWallet',
  AFFILIATE_PROGRAM = 'affiliateProgram',
  TWITTER = 'twitter',
  PRIVACY_POLICY = 'privacyPolicy',
  SELF_DIAGNOSIS = 'selfDiagnosis',
  DEVELOPER = 'developer',
}

/**
 * Looked up by the value of the enum, not its member name: `CUSTOM_NETWORKS` is "customNetworks"
 * and gives "globe". The type demands an entry for each value, so a new member without a drawing
 * doesn't compile.
 */
const drawings: Record<SettingIconType, IconName> = {
  check: 'check',
  arrow: 'chevron-right',
  addressBook: 'book-user',
  customNetworks: 'globe',
  changeFiat: 'banknote',
  card: 'credit-card',
  updateBalance: 'refresh-cw',
  security: 'shield-check',
  deleteWallet: 'trash-2',
  affiliateProgram: 'users',
  twitter: 'at-sign',
  privacyPolicy: 'file-text',
  selfDiagnosis: 'stethoscope',
  developer: 'code',
};

export interface SettingOptionItem<Key extends string = string> {
  key: Key;
  title?: string;
  titleKey?: TextKey;
  content?: string;
  contentKey?: TextKey;
  /** The current value, shown at the end of the row. Should be short. */
  value?: string;
  /**
   * The badge sits on this icon, so an item without one shows no dot even if `isNewWithBadge` is
   * set.
   */
  leftIcon?: { iconType: SettingIconType };
  /**
   * Only `CHECK` and `ARROW` have an effect on this side, and `isSelected` counts only with
   * `CHECK`.
   */
  rightIcon?: { iconType: SettingIconType; isSelected?: boolean };
  /** Shows a dot until the user has opened the page. */
  isNewWithBadge?: boolean;
  disabled?: boolean;
  /**
   * Evaluated by `SettingOptionListView`. The row itself ignores it.
   */
  hidden?: boolean;
}

interface Props {
  item: SettingOptionItem;
  onPress: () => void;
}

export function SettingOptionView({ item, onPress }: Props) {
  const styles = useStyles();
  const { disabled = false, leftIcon, rightIcon, value } = item;
  const title = useText(item.title, item.titleKey);
  // Goes into the row's `detail`, or into its `note` while the option is disabled, never into
  // both.
  const content = useText(item.content, item.contentKey);
  // Separates "not selected" from "not a choice": a `CHECK` without `isSelected` passes `false` to
  // the row, any other option `undefined`.
  const isChoice = rightIcon?.iconType === SettingIconType.CHECK;
  return (
    <Row
      icon={
        leftIcon && (
          <>
            <Icon name={drawings[leftIcon.iconType]} size={20} color="text2" />
            {item.isNewWithBadge && <View style={styles.badge} />}
          </>
        )
      }
      title={<Text>{title}</Text>}
      value={!!value && <Text color="text3">{value}</Text>}
      detail={!disabled && content}
      note={disabled && content}
      isChosen={isChoice ? !!rightIcon.isSelected : undefined}
      hasArrow={rightIcon?.iconType === SettingIconType.ARROW}
      disabled={disabled}
      inset={space.m}
      style={{ minHeight: height.input }}
      onPress={onPress}
    />
  );
}

/**
 * A radius of half the width makes the badge round. It stands out 2 beyond the icon's corner, and
 * `end` puts it on the left in right-to-left languages.
 */
const useStyles = makeStyles(({ colors }) => ({
  badge: {
    position: 'absolute',
    top: -2,
    end: -2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.error,
  },
}));
