/*
 * Draws a rounded button with the name of the selected address and, if there is room, the address
 * in short. It keeps no state: the parent passes the selected item, gets the press through
 * `onPress`, and passes another item after a new choice.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  /**
   * `address` is the full one. It's shortened here, for the eye and for screen readers alike.
   */
  addressItem: { label: string; address: string };
  /** Adds the coin's icon. */
  coinType?: CoinType;
  onPress: () => void;
  /**
   * Dims the button and takes no presses. The arrow stays visible.
   */
  disableAddressDropDown?: boolean;
  /** Shows only the name, if there isn't enough room for both. */
  hidesAddress?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Has no effect together with `hidesAddress`, as the address isn't drawn then.
   */
  addressItemStyle?: StyleProp<TextStyle>;
  addressLabelStyle?: StyleProp<TextStyle>;
}

/** The selected address, with a button to select another one. */
export function AddressDropDownView({
  addressItem: { label, address },
  coinType,
  onPress,
  disableAddressDropDown = false,
  hidesAddress = false,
  style,
  addressItemStyle,
  addressLabelStyle,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The spoken label follows `hidesAddress`, so it names what can be seen. The caller's `style`
  // comes last and wins over the button's own.
  return (
    <Touchable
      disabled={disableAddressDropDown}
      onPress={onPress}
      aria-label={`${t('select_wallet_address')}: ${hidesAddress ? label : toListText([label, shortenAddress(address)])}`}
      testID="receive_address"
      style={[styles.chip, disableAddressDropDown && styles.disabled, style]}
    >
      {coinType && <WalletIcon coinType={coinType} size={20} />}
      <Text variant="bodyStrong" numberOfLines={1} style={[styles.label, addressLabelStyle]}>
        {label}
      </Text>
      {!hidesAddress && (
        <EndsText variant="support" color="text3" text={shortenAddress(address)} style={addressItemStyle} />
      )}
      <Icon name="chevron-down" size={16} color="text2" />
    </Touchable>
  );
}

/**
 * The name is the part that shrinks: a long one is cut to its single line, and the button stays
 * within its parent.
 */
const useStyles = makeStyles(({ colors }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    gap: space.xs,
    minHeight: height.touch,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1 },
}));
