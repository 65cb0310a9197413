/*
 * Draws a service's icon centred on a round background, for both the cards and the introduction
 * sheet.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { DrawingProps } from '@/ui/icon/Icon';
import { corner } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The drawing takes 45% of the circle, so a size of 48 gives an icon of 21.6.
 */
export function ServiceIcon({ Icon, size }: { Icon: ComponentType<DrawingProps>; size: number }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: corner.round,
        backgroundColor: colors.surface3,
      }}
    >
      <Icon width={size * 0.45} height={size * 0.45} stroke={colors.text1} />
    </View>
  );
}
