/*
 * Draws the network chips with which a user picks the chains for a dApp. The group derives the
 * pressed chains from the keys of the selection and hands them to the list, which gives each chip
 * its look and decides whether it reacts. The chip then turns that look into colours. Nothing here
 * holds the selection: a press goes up through the callbacks, and the chips change when the parent
 * passes new props.
 */
import { View } from 'react-native';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { ConnectedWallets } from '@/state/walletConnect';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import type { ColorRole } from '@/ui/theme/colors';
import { corner, height, space } from '@/ui/theme/scale';
import type { Theme } from '@/ui/theme/theme';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ConnectableCoinType } from '../pairing/proposal';

export enum NetworkChipUIType {
  PRESSED = 'pressed',
  UNPRESSED = 'unpressed',
  INFO_SUPPORTED = 'info_supported',
  INFO_UPCOMING = 'info_upcoming',
}

type TextRole = Exclude<ColorRole, 'gradientBg1Colors'>;

/** The colours of the border, background and text. */
const ROLES: Record<NetworkChipUIType, readonly [TextRole, TextRole, TextRole]> = {
  [NetworkChipUIType.PRESSED]: ['highlight', 'labelHighlight', 'highlight'],
  [NetworkChipUIType.UNPRESSED]: ['secondary', 'background', 'text3'],
  [NetworkChipUIType.INFO_SUPPORTED]: ['secondary', 'background', 'text1'],
  [NetworkChipUIType.INFO_UPCOMING]: ['secondary', 'background', 'text4'],
};

/**
 * Looks up the three roles of the chip type in the current theme. An unpressed chip, for example,
 * gets colors.secondary as border, colors.background behind it and colors.text3 for its label.
 */
export function getNetworkChipColors({ colors }: Theme, uiType: NetworkChipUIType) {
  const [border, background, text] = ROLES[uiType];
  return { borderColor: colors[border], backgroundColor: colors[background], textColor: colors[text] };
}

/**
 * How a chip looks and whether it reacts are separate settings. PRESSED with pressable set to
 * false means a chain that can't be deselected, which is marked by a lock.
 */
interface ChipProps {
  coinType: CoinType;
  uiType: NetworkChipUIType;
  pressable: boolean;
  onPress?: () => void;
}

export function NetworkChip({ coinType, uiType, pressable, onPress }: ChipProps) {
  const styles = useStyles();
  // textColor belongs to the label, so it is taken out before the rest is spread into the style of
  // the touchable.
  const { textColor, ...colors } = getNetworkChipColors(useTheme(), uiType);
  const isPressed = uiType === NetworkChipUIType.PRESSED;
  return (
    <Touchable
      style={[styles.chip, colors]}
      role="checkbox"
      aria-checked={isPressed}
      disabled={!pressable}
      testID={`walletConnect_chip_${coinType}`}
      onPress={() => onPress?.()}
    >
      <WalletIcon coinType={getMainCoin(coinType)} size={20} />
      <Text variant="supportStrong" style={{ color: textColor }}>
        {CoinUiUtils.getUiChainLabelDefaultCoin(coinType)}
      </Text>
      {isPressed && !pressable && <Icon name="lock" size={14} color="highlight" />}
    </Touchable>
  );
}

interface ConnectableProps {
  connectableCoinTypes: readonly ConnectableCoinType[];
  pressedCoinTypes: readonly CoinType[];
  onPressCoinType: (coinType: CoinType) => void;
  /**
   * Overrides the look of all chips, whatever is in pressedCoinTypes. Whether a chip can be
   * pressed still depends on `required` alone.
   */
  chipUiType?: NetworkChipUIType;
}

export function ConnectableNetworkChipList({
  connectableCoinTypes,
  pressedCoinTypes,
  onPressCoinType,
  chipUiType,
}: ConnectableProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // This return must stay below the hooks, because the list can become empty or filled between two
  // renders and React needs the same hooks in each.
  if (!connectableCoinTypes.length)
    return <Text color="error">{t('WC2_0_error_sorryQuendalionNotSupport')}</Text>;
  const typeOf = (coinType: CoinType) =>
    pressedCoinTypes.includes(coinType) ? NetworkChipUIType.PRESSED : NetworkChipUIType.UNPRESSED;
  return (
    <View style={styles.chips}>
      {connectableCoinTypes.map(({ coinType, required }) => (
        <NetworkChip
          key={coinType}
          coinType={coinType}
          uiType={chipUiType ?? typeOf(coinType)}
          pressable={!required}
          onPress={() => onPressCoinType(coinType)}
        />
      ))}
    </View>
  );
}

interface GroupProps {
  selectedWallets: ConnectedWallets;
  connectableCoinTypes: readonly ConnectableCoinType[];
  onPressNetworkChip: (coinType: CoinType) => void;
}

/** Selects the chains that the dApp can use. */
export function WalletConnectNetworkChipGroupContainer({
  selectedWallets,
  connectableCoinTypes,
  onPressNetworkChip,
}: GroupProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // A chain counts as selected as soon as it has a key, even if its address list is still empty. A
  // selection with one address for Ethereum and an empty list for Flare therefore shows two
  // pressed chips and (2).
  const pressedCoinTypes = Object.keys(selectedWallets);
  return (
    <View style={styles.group}>
      <Text variant="supportStrong" color="text3" role="heading">
        {t('WC2_0_label_selectBlockchain')} ({pressedCoinTypes.length})
      </Text>
      <ConnectableNetworkChipList
        connectableCoinTypes={connectableCoinTypes}
        pressedCoinTypes={pressedCoinTypes}
        onPressCoinType={onPressNetworkChip}
      />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  group: { gap: space.s },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.touch,
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderRadius: corner.round,
  },
}));
