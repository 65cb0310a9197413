/*
 * Renders Markdown through MarkdownText in a small, muted style, with the link rules that add an
 * arrow.
 */
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { externalLinkRules } from './linkRules';
import { MarkdownText } from './MarkdownText';

/** Small grey text below a form or an option. */
export function DescriptionMarkdownText({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  // Links get it too, since their own styles win over those around them: a link in a heading stays
  // at 12 points.
  const small = { ...face.regular, fontSize: 12, lineHeight: 17 };
  return (
    <MarkdownText
      markdownText={markdownText}
      style={{ body: { ...small, color: colors.text3 }, link: { ...small, color: colors.highlight } }}
      rules={externalLinkRules}
    />
  );
}
