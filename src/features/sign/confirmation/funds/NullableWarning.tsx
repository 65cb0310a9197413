import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

/** Shown below an amount that can't be paid. */
export function NullableWarning({ errorMessage }: { errorMessage?: string }) {
  if (!errorMessage) return null;
  return (
    <LiveView style={{ flexDirection: 'row', gap: space.xxs }} role="alert">
      <Icon name="triangle-alert" size={16} color="error" />
      <Text variant="support" color="error" style={{ flex: 1 }}>
        {errorMessage}
      </Text>
    </LiveView>
  );
}
