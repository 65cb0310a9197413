/*
 * Shows a short text on a coloured background. The status selects a pair of colour roles, and the
 * label takes only the width of its content in a column, since `alignSelf` keeps it from
 * stretching.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import type { SolidColorRole } from '@/ui/theme/useColors';
import { useTheme } from '@/ui/theme/useTheme';

export enum StatusLabelType {
  Warning = 'warning',
  Error = 'error',
  Success = 'success',
  Info = 'info',
}

/**
 * Holds roles rather than colours, because the colours come from the theme at render time. The
 * `Record` type requires a pair for each status, so a new status doesn't compile without one.
 */
const COLORS: Record<StatusLabelType, [background: SolidColorRole, text: SolidColorRole]> = {
  [StatusLabelType.Warning]: ['statusBarBgHighlight', 'highlight'],
  [StatusLabelType.Error]: ['statusBarBgError', 'error'],
  [StatusLabelType.Success]: ['statusBarBgSuccess', 'success'],
  [StatusLabelType.Info]: ['statusBarBgNormal', 'text1'],
};

export function StatusLabel({ status, text }: { status: StatusLabelType; text: string }) {
  const { colors } = useTheme();
  const [background, color] = COLORS[status];
  return (
    <View
      style={{
        alignSelf: 'flex-start',
        paddingVertical: 2,
        paddingHorizontal: 8,
        borderRadius: 5,
        backgroundColor: colors[background],
      }}
    >
      <Text color={color} style={{ ...face.regular, fontSize: 12, lineHeight: 17, textAlign: 'center' }}>
        {text}
      </Text>
    </View>
  );
}
