/*
 * Shows a page's title with up to two paragraphs below it.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';

interface Props {
  title: string;
  desc?: string;
  /** A second paragraph. */
  more?: string;
}

/**
 * `!!` matters for empty strings: `''` by itself would be rendered as bare text inside a `View`,
 * which React Native rejects.
 */
export function TitleSection({ title, desc, more }: Props) {
  return (
    <View {...useFreeOfToasts()} style={{ gap: space.xs, paddingHorizontal: space.xs }}>
      <Text variant="title" role="heading">
        {title}
      </Text>
      {!!desc && <Text color="text2">{desc}</Text>}
      {!!more && <Text color="text2">{more}</Text>}
    </View>
  );
}
