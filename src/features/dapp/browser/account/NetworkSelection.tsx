/*
 * Shows the chain of a web page and lets the user pick another. The button and the sheet don't
 * know each other: the parent passes a ref to the sheet, which puts its opening function there,
 * and calls that function when the button is pressed. A choice in the list closes the sheet and is
 * then reported to the parent, which holds the current chain and passes it back down.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CoinUtils } from '@/services/coins/coinUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface SelectorProps {
  network: CoinType;
  onShowModal: () => void;
  isDisabled?: boolean;
  iconSize?: number;
  /**
   * Merged after the frame, so it can override the frame's size and color.
   */
  style?: StyleProp<ViewStyle>;
}

/** Shows the page's current chain. A press opens the list of all chains. */
export function BrowserNetworkSelector({
  network,
  onShowModal,
  isDisabled = false,
  iconSize = 24,
  style,
}: SelectorProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable
      style={[styles.frame, style]}
      disabled={isDisabled}
      aria-label={`${t('cmm_network')}: ${CoinUtils.getCoinNameByCoinType(network)}`}
      testID="browser_network"
      onPress={onShowModal}
    >
      <WalletIcon coinType={network} size={iconSize} />
    </Touchable>
  );
}

interface ModalProps {
  /** Receives the function that shows the sheet. */
  showRef: RefObject<(() => void) | undefined>;
  networks: readonly CoinType[];
  currentNetwork: CoinType;
  onSelectNetwork: (network: CoinType) => void;
}

/**
 * Keeps its visibility to itself, so opening and closing it doesn't render the parent again.
 */
export function SelectNetworkModalContainer({
  showRef,
  networks,
  currentNetwork,
  onSelectNetwork,
}: ModalProps) {
  const { t } = useTranslation();
  // The hook follows changes of the window, so the limit is right after a rotation too. A window
  // 800 high allows a sheet of 560.
  const window = useWindowDimensions();
  const [isVisible, setIsVisible] = useState(false);
  const hide = () => setIsVisible(false);
  // Has no dependency list and so runs after each render. As a layout effect it fills the ref
  // before the user can press the button.
  useLayoutEffect(() => {
    showRef.current = () => setIsVisible(true);
  });
  return (
    <Sheet
      visible={isVisible}
      title={t('cmm_network')}
      onClose={hide}
      style={{ maxHeight: window.height * 0.7 }}
    >
      <NetworkList
        networks={networks}
        currentNetwork={currentNetwork}
        onSelect={network => {
          // Hides the sheet before the parent reacts, so it closes even if switching takes long or
          // fails.
          hide();
          onSelectNetwork(network);
        }}
      />
    </Sheet>
  );
}

/**
 * Takes both types from the sheet's props, so the list and the sheet can't drift apart.
 */
interface ListProps extends Pick<ModalProps, 'networks' | 'currentNetwork'> {
  onSelect: (network: CoinType) => void;
}

/**
 * The coin type is the key of a row, so `networks` must not contain duplicates. The rows keep the
 * given order.
 */
export function NetworkList({ networks, currentNetwork, onSelect }: ListProps) {
  const styles = useStyles();
  return (
    <ScrollView role="radiogroup" style={styles.list} contentContainerStyle={styles.rows}>
      {networks.map(network => {
        // If the current chain isn't in the list, no row is marked.
        const isCurrent = network === currentNetwork;
        return (
          <Row
            key={network}
            icon={<WalletIcon coinType={network} size={32} />}
            title={
              <Text variant="bodyStrong" color={isCurrent ? 'text1' : 'text2'}>
                {CoinUtils.getCoinNameByCoinType(network)}
              </Text>
            }
            isChosen={isCurrent}
            style={[styles.row, isCurrent && styles.current]}
            onPress={() => onSelect(network)}
          />
        );
      })}
    </ScrollView>
  );
}

/**
 * `flexGrow: 0` keeps the scroll view from filling the available height, so a short list makes a
 * short sheet. `current` is applied after `row` and adds the background of the chosen chain.
 */
const useStyles = makeStyles(({ colors }) => ({
  frame: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.input,
    backgroundColor: colors.surface3,
  },
  list: { flexGrow: 0 },
  rows: { paddingBottom: space.m },
  row: { minHeight: height.input, borderTopWidth: 1, borderTopColor: colors.divider },
  current: { backgroundColor: colors.surface3 },
}));
