/** For alerts whose explanation contains links. Currently, none does. */
import { externalLinkRules } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

const text = { ...face.regular, fontSize: 16, lineHeight: 24 };

/** An explanation with links. A link at the start of a line gets its own paragraph. */
export function DescriptionLinkMarkdownText({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  return (
    <MarkdownText
      markdownText={markdownText.replace(/\n(?=\[)/g, '\n\n')}
      style={{
        body: { ...text, color: colors.text2, textAlign: 'center' },
        link: { ...text, color: colors.highlight },
        paragraph: { justifyContent: 'center', textAlign: 'center' },
      }}
      rules={externalLinkRules}
    />
  );
}
