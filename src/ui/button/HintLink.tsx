import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  text: string;
  linkText: string;
  onPress: () => void;
  testID: string;
  /** Begins where the texts around it begin. */
  isInline?: boolean;
  /** It says why something isn't possible. */
  isError?: boolean;
}

/** A quiet sentence that ends with a link, which stands on one line. All of it can be pressed. */
export function HintLink({ text, linkText, onPress, testID, isInline = false, isError = false }: Props) {
  return (
    <Touchable
      style={{
        minHeight: height.touch,
        justifyContent: 'center',
        ...(isInline ? { paddingVertical: space.xs } : { paddingHorizontal: edge.card }),
      }}
      testID={testID}
      onPress={onPress}
    >
      <Text
        variant="support"
        color={isError ? 'error' : 'text3'}
        style={!isInline && { textAlign: 'center' }}
      >
        {text}{' '}
        <Text variant="supportStrong" color="highlight">
          {linkText.replaceAll(' ', '\u00a0')}
        </Text>
      </Text>
    </Touchable>
  );
}
