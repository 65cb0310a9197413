import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  title?: string;
  /** Screen readers already get the title from the field. */
  isNamedByField?: boolean;
  /** Shown at the end of the line, for example a button for the field. */
  children?: ReactNode;
}

/** The title above a field. Like all text, it is indented further than the frame. */
export function FieldTitle({ title, isNamedByField = false, children }: Props) {
  return (
    <View style={styles.row}>
      <Text variant="supportStrong" color="text3" aria-hidden={isNamedByField} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.xs },
  title: { flex: 1 },
});
