/*
 * Stacks a coin's picture, an optional ring around it and, for tokens, a badge of the network.
 * Custom EVM networks go to the letter icon, other coins to the one that loads pictures. The
 * lengths are derived from one size through WalletIconSizeUtils, so ring, gap and badge keep their
 * proportions. The badge is placed absolutely and adds nothing to the size of the layout.
 */
import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { getMainCoin, isCustomEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useTheme } from '@/ui/theme/useTheme';
import { BaseCustomEvmIcon } from './BaseCustomEvmIcon';
import { BaseIcon } from './BaseIcon';
import type { CallerIconSource } from './iconSources';
import { WalletIconSizeUtils as Sizes } from './WalletIconSizeUtils';

interface WalletIconProps {
  coinType: CoinType;
  /** The diameter of the icon. With a ring, the total is a sixth larger. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Goes to the picture inside the ring. It can override the margins of a loaded picture, but not
   * those of a custom network's letters.
   */
  bigIconStyle?: StyleProp<ImageStyle>;
  bigIconOuterRingVisible?: boolean;
  bigIconSource?: CallerIconSource;
  smallIconStyle?: StyleProp<ImageStyle>;
  smallIconVisible?: boolean;
}

/** A coin's icon. Tokens also get a badge with their network. */
export function WalletIcon({
  coinType,
  size = Sizes.BASE_SIZE,
  style,
  bigIconStyle,
  bigIconOuterRingVisible = false,
  bigIconSource,
  smallIconStyle,
  smallIconVisible = true,
}: WalletIconProps) {
  return (
    <View style={style}>
      <BigIcon
        coinType={coinType}
        size={size}
        style={bigIconStyle}
        outerRingVisible={bigIconOuterRingVisible}
        iconSource={bigIconSource}
      />
      {smallIconVisible && !!coinType && isToken(coinType) && (
        <SmallIcon coinType={coinType} size={size} style={smallIconStyle} />
      )}
    </View>
  );
}

interface BigIconProps {
  coinType?: CoinType;
  size: number;
  style?: StyleProp<ImageStyle>;
  outerRingVisible?: boolean;
  iconSource?: CallerIconSource;
}

export function BigIcon({ coinType = '', size, style, outerRingVisible = false, iconSource }: BigIconProps) {
  const { colors } = useTheme();
  const gap = outerRingVisible ? Sizes.getBigIconBorderGapWidth(size) : 0;
  // A custom network's icon is made from its name, so iconSource has no effect for it.
  const picture = isCustomEvm(coinType) ? (
    <BaseCustomEvmIcon coinType={coinType} size={size} borderGapWidth={gap} style={style as ViewStyle} />
  ) : (
    <BaseIcon
      coinType={coinType}
      size={size}
      iconSource={iconSource}
      style={[{ borderRadius: size / 2, marginLeft: gap, marginTop: gap }, style]}
    />
  );
  if (!outerRingVisible) return picture;
  // At size 36 this is 42: borders of 1 leave 40 inside, where left and top margins of 2 centre
  // the picture of 36.
  const diameter = Sizes.getBigIconContainerSize(size);
  return (
    <View
      style={{
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        borderWidth: Sizes.getBigIconBorderWidth(size),
        borderColor: colors.text4,
      }}
    >
      {picture}
    </View>
  );
}

interface SmallIconProps {
  coinType: CoinType;
  /** The size of the icon, not of the badge. */
  size: number;
  style?: StyleProp<ImageStyle>;
}

/** The badge with the network's native coin. Its border has the colour of the background. */
export function SmallIcon({ coinType, size, style }: SmallIconProps) {
  const { colors } = useTheme();
  const network = getMainCoin(coinType);
  const diameter = Sizes.getSmallIconContainerSize(size);
  // Counted from the ring's outer size even when no ring is shown. At size 36 it is 27.65, so the
  // badge ends at 27.65 + 16.4 = 44.05, beyond the ring's 42, and the surroundings must leave room
  // for it.
  const position = Sizes.calculateSmallIconPosition(size);
  const inner = Sizes.getSmallIconSize(size);
  return (
    <View
      style={{
        position: 'absolute',
        left: position,
        top: position,
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        borderWidth: Sizes.getSmallIconBorderWidth(size),
        borderColor: colors.surface,
        backgroundColor: colors.surface,
        overflow: 'hidden',
      }}
    >
      {isCustomEvm(network) ? (
        <BaseCustomEvmIcon
          coinType={network}
          size={inner}
          borderGapWidth={Sizes.getSmallIconBorderGapWidth(size)}
          style={style as ViewStyle}
        />
      ) : (
        <BaseIcon coinType={network} size={inner} style={style} />
      )}
    </View>
  );
}
