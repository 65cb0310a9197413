/*
 * Renders a hint for the send form in the secondary text color, aligned with the card's edge.
 */
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

/** A note below the recipient's field. */
export function Reminder({ children }: { children: string }) {
  return (
    <Text variant="support" color="text2" style={{ paddingHorizontal: edge.card, paddingBottom: space.m }}>
      {children}
    </Text>
  );
}
