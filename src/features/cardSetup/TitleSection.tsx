import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';

export function TitleSection({ title, desc }: { title: string; desc?: string }) {
  return (
    <View {...useFreeOfToasts()} style={{ gap: space.xs, paddingHorizontal: space.xs }}>
      <Text variant="title" role="heading">
        {title}
      </Text>
      {!!desc && <Text color="text2">{desc}</Text>}
    </View>
  );
}
