/*
 * Places up to two `ContainedButton`s side by side in halves of equal width. Each is only rendered
 * if it has a text, and an empty view fills up the row if one is missing. Only the confirming
 * button can be disabled or loading, so the other one stays usable meanwhile.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ContainedButton } from './ContainedButton';

interface Props {
  leftButtonText?: string;
  rightButtonText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  onLeftButtonClicked?: () => void;
  onRightButtonClicked?: () => void;
  leftButtonTestId?: string;
  rightButtonTestId?: string;
  rightButtonDisable?: boolean;
  rightButtonLoading?: boolean;
  /** Makes the confirming button less prominent. */
  isRightButtonQuiet?: boolean;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** The buttons to cancel and confirm a dialog. Without a text, a button is hidden, but its space stays. */
export function TwoHorizontalButtons({
  leftButtonText,
  rightButtonText,
  rightTextStyle,
  onLeftButtonClicked,
  onRightButtonClicked,
  leftButtonTestId,
  rightButtonTestId,
  rightButtonDisable = false,
  rightButtonLoading = false,
  isRightButtonQuiet = false,
  height = 46,
  style,
}: Props) {
  // The filler comes after the buttons, so a single button takes the first half, whichever of the
  // two it is.
  return (
    <View style={[styles.row, style]}>
      {!!leftButtonText && (
        <ContainedButton
          color="secondary"
          shape="rectangle"
          text={leftButtonText}
          style={styles.half}
          height={height}
          testId={leftButtonTestId}
          onClicked={onLeftButtonClicked}
        />
      )}
      {!!rightButtonText && (
        <ContainedButton
          color={isRightButtonQuiet ? 'secondary' : 'primary'}
          shape="rectangle"
          text={rightButtonText}
          textStyle={rightTextStyle}
          style={styles.half}
          height={height}
          testId={rightButtonTestId}
          disabled={rightButtonDisable}
          loading={rightButtonLoading}
          onClicked={onRightButtonClicked}
        />
      )}
      {!(leftButtonText && rightButtonText) && <View style={styles.half} />}
    </View>
  );
}

/**
 * `flex: 1` shares the width evenly, regardless of the length of the texts. The filler has the
 * same style as the buttons, so that a single one doesn't get wider. The smaller padding replaces
 * that of the button's frame and leaves more room for the text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
  half: { flex: 1, paddingHorizontal: 8 },
});
