import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CheckboxDrawing } from '@/ui/checkbox/CheckboxDrawing';
import { Icon } from '@/ui/icon/Icon';
import { Text, type TextProps } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { textEnd } from '@/ui/theme/textEnd';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable, type TouchableProps } from '@/ui/touchable/Touchable';

export interface RowProps extends Omit<TouchableProps, 'children' | 'style' | 'onPress'> {
  icon?: ReactNode;
  title: ReactNode;
  /** Beside the title, or below it if there isn't enough room. It is never cut, and neither is `amount`. */
  value?: ReactNode;
  /** A long title is cut, so that its value stays beside it. */
  cutsTitle?: boolean;
  detail?: ReactNode;
  /** Beside the detail. */
  amount?: ReactNode;
  /** Below all of these. If the row is disabled, this is the reason, and stays easy to read. */
  note?: ReactNode;
  /** A press opens another page. */
  hasArrow?: boolean | undefined;
  /** A drawing. Screen readers can't reach a button here. */
  end?: ReactNode;
  /** Beside the part that can be pressed. */
  buttons?: ReactNode;
  /** One of several, in a `radiogroup`. */
  isChosen?: boolean | undefined;
  /** One of those of which any number can be chosen. */
  isTicked?: boolean | undefined;
  onPress?: (() => void) | undefined;
  /** Dimmed like a disabled row, but it can be pressed. */
  isFaded?: boolean;
  /** The space at both sides. */
  inset?: number;
  style?: StyleProp<ViewStyle>;
}

/** What lists are made of. Texts get their usual look; other elements keep their own. */
export function Row({
  icon,
  title,
  value,
  cutsTitle = false,
  detail,
  amount,
  note,
  hasArrow,
  end,
  buttons,
  isChosen,
  isTicked,
  onPress,
  isFaded,
  inset = edge.text,
  style,
  ...rest
}: RowProps) {
  const { colors } = useTheme();
  const isDimmed = isFaded ?? rest.disabled;
  const dimmed = {
    // Android would take out and put back the views of a row that changes.
    collapsable: isDimmed === undefined,
    style: isDimmed && styles.dimmed,
  };
  const dim = (drawing: ReactNode) =>
    drawing && isDimmed !== undefined ? <View {...dimmed}>{drawing}</View> : drawing;
  const content = (
    <>
      {!!icon && <View {...dimmed}>{icon}</View>}
      <View style={styles.lines}>
        <View {...dimmed}>
          <View style={styles.line}>
            {draw(title, cutsTitle ? styles.start : styles.whole, {
              variant: 'bodyStrong',
              numberOfLines: cutsTitle && (value || amount) ? 1 : 2,
            })}
            {draw(value, styles.end, { variant: 'bodyStrong', numeric: true })}
          </View>
          {!!(detail || amount) && (
            <View style={styles.line}>
              {draw(detail, styles.start, { ...SUPPORT, numberOfLines: amount ? 1 : undefined })}
              {draw(amount, styles.end, { ...SUPPORT, numeric: true })}
            </View>
          )}
        </View>
        {draw(note, undefined, { variant: 'support', color: 'text2' })}
      </View>
      {isChosen !== undefined && (
        <View style={styles.tick}>{isChosen && <Icon name="check" size={20} />}</View>
      )}
      {dim(
        isTicked !== undefined && (
          <CheckboxDrawing checked={isTicked} width={24} height={24} outline={colors.text4} />
        ),
      )}
      {dim(hasArrow && <Icon name="chevron-right" size={20} color="text3" />)}
      {dim(end)}
    </>
  );
  const place = [
    styles.row,
    { paddingStart: inset, paddingEnd: buttons ? 0 : inset },
    buttons ? styles.beside : style,
  ];
  const row = onPress ? (
    <Touchable
      role={isChosen !== undefined ? 'radio' : isTicked !== undefined ? 'checkbox' : 'button'}
      aria-checked={isChosen ?? isTicked}
      onPress={onPress}
      {...rest}
      style={place}
    >
      {content}
    </Touchable>
  ) : (
    <View
      accessible={rest.accessible ?? true}
      role={rest.role}
      aria-checked={isChosen ?? isTicked}
      testID={rest.testID}
      style={place}
    >
      {content}
    </View>
  );
  if (!buttons) return row;
  return (
    <View style={[styles.withButtons, { paddingEnd: inset }, style]}>
      {row}
      {buttons}
    </View>
  );
}

/** Not a component: long lists have enough of them. */
function draw(content: ReactNode, place: ViewStyle | undefined, text: TextProps): ReactNode {
  if (!content) return null;
  if (typeof content !== 'string') return place ? <View style={place}>{content}</View> : content;
  return (
    <Text {...text} style={[place, place === styles.end && { textAlign: textEnd() }]}>
      {content}
    </Text>
  );
}

const SUPPORT = { variant: 'support', color: 'text3' } as const;

/** Below this, a name says nothing any more. */
const SHORTEST_NAME = 60;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.row,
    paddingVertical: space.xs,
  },
  withButtons: { flexDirection: 'row', alignItems: 'center' },
  beside: { flex: 1 },
  lines: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  start: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: SHORTEST_NAME },
  whole: { flexGrow: 1, flexShrink: 1, minWidth: 0, maxWidth: '100%' },
  end: { flexShrink: 0, maxWidth: '100%', marginStart: 'auto' },
  dimmed: { opacity: 0.4 },
  /** Keeps its place, so that the amounts of all rows line up. */
  tick: { width: 20 },
});
