/*
 * Draws a rounded card around setting rows, with an optional heading above and a note below.
 * Either is left out when empty, so it takes up no gap.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useText } from '@/ui/i18n/useText';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  title?: string;
  titleKey?: TextKey;
  /** An explanation below the card. */
  note?: string | undefined;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function SettingGroup({ title, titleKey, note, style, children }: Props) {
  const styles = useStyles();
  // The `!!` below turns an empty text into `false`, since React Native wants strings in a `View`
  // to be wrapped in `Text`.
  const text = useText(title, titleKey);
  return (
    <View style={[styles.group, style]}>
      {!!text && (
        <Text variant="supportStrong" color="text3" role="heading" style={styles.title}>
          {text}
        </Text>
      )}
      <View style={styles.card}>{children}</View>
      {!!note && (
        <Text variant="support" color="text3" style={styles.title}>
          {note}
        </Text>
      )}
    </View>
  );
}

/**
 * `title` also indents the note, so both line up. `overflow` clips the rows at the card's round
 * corners.
 */
const useStyles = makeStyles(({ colors }) => ({
  group: { marginHorizontal: edge.card, marginTop: space.l, gap: space.xs },
  title: { paddingHorizontal: space.xs },
  card: { backgroundColor: colors.surface, borderRadius: corner.card, overflow: 'hidden' },
}));
