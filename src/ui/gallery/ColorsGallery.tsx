/*
 * Draws a swatch with its name for each colour role of the current theme, so another theme redraws
 * them all.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * A value that isn't a string is shown by its first entry alone, because a background takes a
 * single colour.
 */
export function ColorsGallery() {
  const { colors } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.entries(colors).map(([role, value]) => (
        <View key={role} style={{ width: 84, gap: 4 }}>
          <View
            style={{
              height: 40,
              borderRadius: 12,
              borderWidth: 1,
              borderColor: colors.divider2,
              backgroundColor: typeof value === 'string' ? value : value[0],
            }}
          />
          <Text variant="label" color="text3">
            {role}
          </Text>
        </View>
      ))}
    </View>
  );
}
