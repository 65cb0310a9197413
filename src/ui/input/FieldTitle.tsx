import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  title?: string;
  /** The field itself tells its name to screen readers. */
  isNamedByField?: boolean;
  /** At the other end of the line: what can be done with the field. */
  children?: ReactNode;
}

/** The name above a field. Like all text it stands further in than the frame below. */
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
