/*
 * Draws markdown in the look of an alert's body, with the theme's colors, and leaves the links to
 * the shared link rule.
 */
import { linkRule } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { face } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * Kept outside the component, so that each render passes on the same object.
 */
const RULES = { link: linkRule };

/** The text of an alert that lists things or leads somewhere. */
export function AlertMarkdownText({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  return (
    <MarkdownText
      markdownText={markdownText}
      style={{
        body: { ...face.regular, fontSize: 16, lineHeight: 22, color: colors.text3, marginHorizontal: 24 },
        bullet_list: { marginVertical: 4 },
        link: { ...face.regular, fontSize: 15, color: colors.highlight },
      }}
      rules={RULES}
    />
  );
}
