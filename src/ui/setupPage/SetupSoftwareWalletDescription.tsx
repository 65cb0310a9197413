/*
 * Stacks an optional title above an optional description. Each is left out if undefined or empty,
 * so it takes no gap, and `style` comes last so that the caller can override the block's own
 * spacing.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  style?: StyleProp<ViewStyle>;
  titleText?: string;
  descriptionText?: string;
}

export function SetupSoftwareWalletDescription({ style, titleText, descriptionText }: Props) {
  return (
    <View style={[styles.block, style]}>
      {!!titleText && (
        <Text variant="title" role="heading">
          {titleText}
        </Text>
      )}
      {!!descriptionText && <Text color="text2">{descriptionText}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.xs, alignItems: 'flex-start', paddingHorizontal: space.xs },
});
