/*
 * Draws the same chips in two places: a horizontal line that is there throughout, and a wrapped
 * panel that exists only while expanded. The chips of the line report where they are laid out, and
 * the list keeps these positions to scroll the selected chip into view. A press in either place
 * closes the panel and then calls one of two callbacks. The selection itself belongs to the parent
 * and comes back in through the chips.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CoverableView } from '@/ui/overlay/CoverableView';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { type ChipItem, ChipType } from './useChipItems';

interface Props {
  /**
   * Both lists draw the chips in this order. If several were selected, the first would be the one
   * that is scrolled to.
   */
  chips: readonly ChipItem[];
  /** Undefined for all networks. */
  onPressNetwork: (coinType: CoinType | undefined) => void;
  onPressAddCustomNetwork: () => void;
}

/** Filters a list by network: a row of chips that expands over the list. */
export function ExpandableNetworkChipList({ chips, onPressNetwork, onPressAddCustomNetwork }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);

  // Scroll to the selected chip: a new custom network is the last one.
  const line = useRef<ScrollView>(null);
  // The horizontal position of each network chip in the line, with undefined as the key for all
  // networks. It is a ref because a new position must not cause another render.
  const places = useRef(new Map<ChipItem['coinType'], number>());
  // Also undefined if no chip is selected, which leads to the same position as the chip for all
  // networks.
  const chosen = chips.find(({ selected }) => selected)?.coinType;
  // Leaves the start padding of the line in view. The first chip lies at x = edge.card, so it
  // scrolls to 0; with a padding of 16, a chip at 200 would scroll to 184.
  const showChosen = () => line.current?.scrollTo({ x: (places.current.get(chosen) ?? 0) - edge.card });
  // Covers a selection that moves between chips that are already laid out. For a chip that has
  // just appeared, the position is not known yet, and its onPlaced below scrolls instead.
  useEffect(showChosen, [chosen]);

  const press = ({ type, coinType }: ChipItem) => {
    setIsExpanded(false);
    // The type has to be checked before the coin type is passed on, because undefined would mean
    // all networks to onPressNetwork.
    if (type === ChipType.AddCustomNetwork) onPressAddCustomNetwork();
    else onPressNetwork(coinType);
  };
  // Only the line passes onPlaced. Positions from the panel, where chips wrap, would overwrite
  // those that the line scrolls to. The key needs each pair of type and coin type to be unique
  // among the chips.
  const draw = (chip: ChipItem, onPlaced?: (x: number) => void) => (
    <NetworkChip
      key={`${chip.type}${chip.coinType ?? ''}`}
      chip={chip}
      onPlaced={onPlaced}
      onPress={() => press(chip)}
    />
  );

  // The button comes after the panel, so that it is painted over it and can still collapse it.
  return (
    <View style={styles.box}>
      <CoverableView covered={isExpanded} style={styles.line}>
        <ScrollView
          ref={line}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.lineContent}
        >
          {chips.map(chip =>
            draw(chip, x => {
              // This chip filters nothing. Without a coin type, it would take the place of the
              // chip for all networks in the map.
              if (chip.type !== ChipType.AddCustomNetwork) places.current.set(chip.coinType, x);
              // Must follow the line above, as showChosen reads the position that was just stored.
              // It runs again if the chip moves, for example because one before it became wider.
              if (chip.selected) showChosen();
            }),
          )}
        </ScrollView>
      </CoverableView>
      {isExpanded && (
        <View style={styles.panel}>
          <ScrollView contentContainerStyle={styles.panelContent} keyboardShouldPersistTaps="handled">
            {chips.map(chip => draw(chip))}
          </ScrollView>
        </View>
      )}
      <Touchable
        aria-label={t('addCoin_btn_showNetworks')}
        aria-expanded={isExpanded}
        style={styles.expand}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <AnimatedChevron isExpanded={isExpanded} />
      </Touchable>
    </View>
  );
}

interface ChipProps {
  chip: ChipItem;
  /** Receives its horizontal position in the list. */
  onPlaced?: (x: number) => void;
  onPress: () => void;
}

/**
 * One chip, for the line and for the panel. It is 36 high, and the hitSlop adds 4 above and 4
 * below, so that it reacts to touches over a height of 44.
 */
function NetworkChip({ chip: { text, type, selected }, onPlaced, onPress }: ChipProps) {
  const styles = useStyles();
  // Decides the text colour before the selection does: this chip leads to another page instead of
  // filtering.
  const isWay = type === ChipType.AddCustomNetwork;
  return (
    <Touchable
      aria-pressed={selected}
      onLayout={event => onPlaced?.(event.nativeEvent.layout.x)}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[styles.chip, selected && styles.selected]}
      onPress={onPress}
    >
      {isWay && <Icon name="plus" size={16} color="highlight" />}
      <Text variant="supportStrong" color={isWay ? 'highlight' : selected ? 'onTertiary' : 'text2'}>
        {text}
      </Text>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  // The expanded chips must cover the list below.
  box: { flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  line: { flex: 1, minWidth: 0 },
  lineContent: { gap: space.xs, paddingStart: edge.card, paddingVertical: space.xs },
  expand: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: space.xxs,
  },
  panel: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    // Cuts through a line, to show that there are more.
    maxHeight: 378,
    backgroundColor: colors.background,
    borderBottomWidth: 1,
    borderBottomColor: colors.divider2,
    boxShadow: '0 12px 16px rgba(0, 0, 0, 0.16)',
  },
  panelContent: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.xs,
    paddingStart: edge.card,
    // Space for the collapse button.
    paddingEnd: height.touch + space.xs,
    paddingVertical: space.xs,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: height.touch,
    gap: space.xxs,
    height: 36,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  selected: { backgroundColor: colors.tertiary },
}));
