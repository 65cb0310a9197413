import { useWindowDimensions, View } from 'react-native';
import { IconButton } from '@/ui/button/IconButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { estimateWidth } from '@/ui/text/textWidth';
import { corner, height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  /** Formatted, with the symbol. */
  balance: string;
  fiatBalance: string;
  address: string;
  addressLabel: string;
  tabIndex: number;
  addressCount: number;
  onIndexChange: (index: number) => void;
  onPressCopyAddress: () => void;
  /** Undefined if the label can't be changed, because it describes the address. */
  onPressEditAddress?: () => void;
  onCollapseDistanceMeasured: (height: number) => void;
}

/** What follows the balance in the part that scrolls away. */
export const BELOW_BALANCE = space.xxs + textStyle.support.lineHeight + space.m;

/** Fixed before the first render, so that the content below doesn't move. */
export const CAROUSEL_HEIGHT = space.m + textStyle.title.lineHeight + BELOW_BALANCE + height.touch + space.s;

/** The width of the arrows, and of the buttons and spaces next to name and address. */
const TAKEN = 2 * height.touch + 2 * space.m + 2 * 16 + 4 * space.xs + 1;
/** The minimum width of the address, enough for "0…b92266". */
const LEAST_ADDRESS = 72;

/** The balance of an address, with arrows to the next ones. */
export function TokenBalanceCarousel(props: Props) {
  const { address, addressLabel, tabIndex, addressCount, onIndexChange, onPressEditAddress } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const nameWidth = estimateWidth(addressLabel, textStyle.bodyStrong.fontSize);
  const hasRoom = useWindowDimensions().width - TAKEN >= nameWidth + LEAST_ADDRESS;
  return (
    <View style={styles.carousel}>
      <View
        style={styles.amounts}
        onLayout={event => props.onCollapseDistanceMeasured(event.nativeEvent.layout.height)}
      >
        <Text variant="title" numeric numberOfLines={1} adjustsFontSizeToFit testID="token_balance">
          {props.balance}
        </Text>
        <Text variant="support" color="text3" numeric numberOfLines={1}>
          {props.fiatBalance}
        </Text>
      </View>
      <View style={styles.row}>
        <ArrowButton
          direction="left"
          visible={addressCount > 1}
          disabled={tabIndex === 0}
          onPress={() => onIndexChange(tabIndex - 1)}
        />
        <View style={styles.chip}>
          <Text variant="bodyStrong" numberOfLines={1} style={styles.label}>
            {addressLabel}
          </Text>
          {/* If there isn't enough room for both, only the name is shown. */}
          {hasRoom && (
            <View style={styles.address}>
              <EndsText variant="support" color="text2" text={shortenAddress(address)} />
            </View>
          )}
          <Touchable aria-label={t('receive_btn_copy')} hitSlop={14} onPress={props.onPressCopyAddress}>
            <Icon name="copy" size={16} />
          </Touchable>
          {onPressEditAddress && (
            <>
              <View style={styles.divider} />
              <Touchable
                aria-label={t('receive_btn_rename', { label: addressLabel })}
                hitSlop={14}
                onPress={onPressEditAddress}
              >
                <Icon name="pencil" size={16} />
              </Touchable>
            </>
          )}
        </View>
        <ArrowButton
          direction="right"
          visible={addressCount > 1}
          disabled={tabIndex >= addressCount - 1}
          onPress={() => onIndexChange(tabIndex + 1)}
        />
      </View>
    </View>
  );
}

interface ArrowProps {
  direction: 'left' | 'right';
  visible: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** An invisible arrow keeps its space, so that the rest stays centred. */
function ArrowButton({ direction, visible, disabled, onPress }: ArrowProps) {
  const { t } = useTranslation();
  if (!visible) return <View style={{ width: height.touch, height: height.touch }} />;
  return (
    <IconButton
      icon={direction === 'left' ? 'chevron-left' : 'chevron-right'}
      color="text2"
      label={t(direction === 'left' ? 'tokenPage_btn_previous' : 'tokenPage_btn_next')}
      disabled={disabled}
      onPress={onPress}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  carousel: { backgroundColor: colors.background, paddingBottom: space.s },
  amounts: { alignItems: 'center', gap: space.xxs, paddingHorizontal: space.l, paddingVertical: space.m },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: space.xs,
    minHeight: 40,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.surface,
  },
  label: { flexShrink: 1 },
  // The address is shortened before the name is.
  address: { flexShrink: 10_000, minWidth: LEAST_ADDRESS },
  divider: { width: 1, height: 16, backgroundColor: colors.stroke },
}));
