import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

/** What the person should know before it surprises them; below the recipient. */
export function Reminder({ children }: { children: string }) {
  return (
    <Text variant="support" color="text2" style={{ paddingHorizontal: edge.card, paddingBottom: space.m }}>
      {children}
    </Text>
  );
}
