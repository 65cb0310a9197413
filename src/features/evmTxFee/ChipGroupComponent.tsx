/*
 * Draws the speed choice as a radio group, one chip for each title. It keeps no selection of its
 * own: the parent passes the lit index in, and a press only reports the index of the pressed chip
 * back. The chip changes its look once the parent renders again with the new index.
 */
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

/** In the order of `EstimatedLevel`. */
const TITLES = ['cmm_slow', 'cmm_average', 'cmm_fast'] as const;

const UNLIT = '#b1b1b6';

interface Props {
  /**
   * Undefined lights no chip, since no index equals it. A number past the last title, such as
   * `EstimatedLevel.NONE` (3), has the same effect.
   */
  chipIndex?: number;
  setChipIndex: (index: number) => void;
  /**
   * Dims the whole row and blocks presses on each chip. A chip that is lit stays lit.
   */
  disabled?: boolean;
}

export function ChipGroupComponent({ chipIndex, setChipIndex, disabled = false }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View collapsable={false} style={[styles.row, disabled && styles.disabled]} role="radiogroup">
      {TITLES.map((titleKey, index) => {
        const isLit = index === chipIndex;
        return (
          <Touchable
            key={titleKey}
            role="radio"
            aria-checked={isLit}
            disabled={disabled}
            style={[styles.chip, { borderColor: isLit ? colors.highlight : UNLIT }]}
            onPress={() => setChipIndex(index)}
          >
            <Text variant="supportStrong" color={isLit ? 'highlight' : 'text3'}>
              {t(titleKey)}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', gap: space.xs },
  disabled: { opacity: 0.4 },
  chip: {
    // Longer labels get more space.
    flexGrow: 1,
    flexShrink: 1,
    minWidth: '25%',
    paddingHorizontal: space.xs,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: corner.round,
  },
}));
