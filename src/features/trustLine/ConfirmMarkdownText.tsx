/*
 * Renders consent text from markdown with the external link rules, in the theme's colours. Links
 * are set smaller than the body, at 12 against 14, and stand out by the highlight colour.
 */
import { externalLinkRules } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

/** The text that users read before they agree. */
export function ConfirmMarkdownText({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  return (
    <MarkdownText
      markdownText={markdownText}
      rules={externalLinkRules}
      style={{
        body: { ...face.regular, fontSize: 14, lineHeight: 20, color: colors.text2 },
        link: { ...face.regular, fontSize: 12, lineHeight: 17, color: colors.highlight },
      }}
    />
  );
}
