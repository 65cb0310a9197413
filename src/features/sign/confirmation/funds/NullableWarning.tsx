import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import type { ReceiveLink } from './useReceiveLink';

interface Props {
  errorMessage?: string;
  /** Stands behind it. All of it can be pressed. */
  link?: ReceiveLink;
}

/** Shown below an amount that can't be paid. */
export function NullableWarning({ errorMessage, link }: Props) {
  if (!errorMessage) return null;
  const warning = (
    <LiveView style={{ flexDirection: 'row', gap: space.xxs }} role="alert">
      <Icon name="triangle-alert" size={16} color="error" />
      <Text variant="support" color="error" style={{ flex: 1 }}>
        {errorMessage}
        {link && (
          <Text variant="supportStrong" color="highlight">
            {` ${link.linkText.replaceAll(' ', '\u00a0')}`}
          </Text>
        )}
      </Text>
    </LiveView>
  );
  if (!link) return warning;
  return (
    // Not above it: there, a press is meant for the switch that has brought it.
    <Touchable
      style={{ minHeight: height.touch - space.xs }}
      hitSlop={{ bottom: space.xs }}
      onPress={link.onPress}
    >
      {warning}
    </Touchable>
  );
}
