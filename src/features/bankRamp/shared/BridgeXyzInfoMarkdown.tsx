import { linkRule } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { defaultRenderRules, type RenderRules } from '@/ui/markdown/renderRules';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { TERMS_LINK, useTermsLink } from './termsLink';

/** The terms open in the application. Only external links have an arrow. */
const rules: RenderRules = {
  link: (node, ...rest) =>
    (node.attributes.href === TERMS_LINK ? defaultRenderRules.link : linkRule)(node, ...rest),
};

/** The texts of the bank ramp. Strikethrough is used for highlighted parts. */
export function BridgeXyzInfoMarkdown({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  return (
    <MarkdownText
      markdownText={markdownText}
      rules={rules}
      style={{
        body: { color: colors.text2 },
        heading3: { color: colors.text1 },
        strong: { ...face.semibold, color: colors.text1 },
        em: { fontStyle: 'normal' },
        s: { textDecorationLine: 'none', color: colors.text1 },
      }}
      onLinkPress={useTermsLink()}
    />
  );
}
