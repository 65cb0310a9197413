/*
 * Lays out a tick box and a sentence as two press areas that call the same onToggle. The first
 * carries the role, the state and the whole sentence as its label, so the second is kept out of
 * the tab order and has no role of its own. The link inside the sentence reports to onPressLink
 * instead.
 */
import { StyleSheet, View } from 'react-native';
import { LinkText, withoutLinkTags } from '@/ui/link/LinkText';
import { height, space, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CheckboxDrawing } from './CheckboxDrawing';

interface Props {
  /** "I agree to the <a>terms</a>". */
  text: string;
  /**
   * onToggle passes no value, so the parent has to flip this itself; until it does, the box looks
   * the same.
   */
  isChecked: boolean;
  /** Also called by a press on the text beside the link. */
  onToggle: () => void;
  onPressLink: () => void;
  testID?: string;
}

/** A checkbox whose sentence has a link. The parent stores whether it is ticked. */
export function CheckboxWithLink({ text, isChecked, onToggle, onPressLink, testID }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={withoutLinkTags(text)}
        hitSlop={12}
        testID={testID}
        onPress={onToggle}
      >
        <CheckboxDrawing checked={isChecked} width={20} height={20} outline={colors.text3} />
      </Touchable>
      <Touchable
        role="none"
        accessible={false}
        tabIndex={-1}
        pressedOpacity={1}
        style={styles.text}
        onPress={onToggle}
      >
        <LinkText
          text={text}
          isReadBefore
          textStyle={[textStyle.support, { color: colors.text1 }]}
          linkStyle={textStyle.support}
          onPressLink={onPressLink}
        />
      </Touchable>
    </View>
  );
}

/**
 * The text shrinks and wraps instead of pushing past the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingHorizontal: space.xs },
  text: { flexShrink: 1, justifyContent: 'center', minHeight: height.touch },
});
