import { Text } from '@/ui/text/Text';
import { edge, height } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  text: string;
  linkText: string;
  onPress: () => void;
  testID: string;
}

/** A quiet sentence that ends with a link. All of it can be pressed. */
export function HintLink({ text, linkText, onPress, testID }: Props) {
  return (
    <Touchable
      style={{ minHeight: height.touch, justifyContent: 'center', paddingHorizontal: edge.card }}
      testID={testID}
      onPress={onPress}
    >
      <Text variant="support" color="text3" style={{ textAlign: 'center' }}>
        {text}{' '}
        <Text variant="supportStrong" color="highlight">
          {linkText}
        </Text>
      </Text>
    </Touchable>
  );
}
