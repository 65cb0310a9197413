/*
 * Draws a list of questions, each with a chevron button that shows or hides its answer. The ids of
 * the open questions are kept in a set inside the component, and that set drives the chevron, the
 * accessibility state and the answer together. A closed answer isn't rendered at all, so its
 * Markdown costs nothing until it is opened.
 */
import { View } from 'react-native';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { Text } from '@/ui/text/Text';
import { height, space, textStyle } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useToggleSet } from '@/utils/hooks/useToggleSet';

export interface FaqItem {
  /**
   * Must be unique in the list. It is the React key and also the entry in the set of open
   * questions, so two items with the same id would open together.
   */
  id: string;
  title: string;
  /** Markdown. */
  content: string;
}

interface Props {
  title: string;
  faqItems: readonly FaqItem[];
}

/** Questions that expand to show their answer. */
export function FaqCollapseListView({ title, faqItems }: Props) {
  // Needed besides `useStyles`, because the Markdown style is built inline and takes its text
  // colour from the theme.
  const { colors } = useTheme();
  const styles = useStyles();
  const [expanded, toggle] = useToggleSet<string>();
  // The question's text is hidden from screen readers, because the button beside it has the same
  // words as its label. Otherwise they would be read twice.
  return (
    <View>
      <Text variant="heading" role="heading" style={styles.heading}>
        {title}
      </Text>
      {faqItems.map(({ id, title: question, content }, index) => (
        <View key={id} style={index > 0 && styles.line}>
          <View style={styles.row}>
            <Text variant="supportStrong" style={styles.question} aria-hidden>
              {question}
            </Text>
            <Touchable
              aria-label={question}
              aria-expanded={expanded.has(id)}
              style={styles.toggle}
              onPress={() => toggle(id)}
            >
              <AnimatedChevron isExpanded={expanded.has(id)} />
            </Touchable>
          </View>
          {expanded.has(id) && (
            <View style={styles.answer}>
              <MarkdownText
                markdownText={content}
                style={{ body: { ...textStyle.support, color: colors.text2 } }}
              />
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * `line` is applied from the second question on, so the border separates questions and none stands
 * under the heading.
 */
const useStyles = makeStyles(({ colors }) => ({
  heading: { paddingBottom: space.xxs },
  line: { borderTopWidth: 1, borderColor: colors.divider2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  question: { flex: 1, paddingVertical: space.s },
  toggle: { width: height.touch, height: height.touch, alignItems: 'flex-end', justifyContent: 'center' },
  answer: { paddingBottom: space.m },
}));
