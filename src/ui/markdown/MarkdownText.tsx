import createParser, { type MarkdownIt } from 'markdown-it';
import { useMemo } from 'react';
import type { TextStyle } from 'react-native';
import { face, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { lazy } from '@/utils/singleton';
import { parseMarkdown } from './parse';
import {
  defaultRenderRules,
  type LinkHandler,
  type MarkdownStyles,
  type RenderRules,
  render,
} from './renderRules';

const getParser = lazy(() => createParser());

interface Props {
  markdownText: string;
  /** Changes to the default styles, by element. */
  style?: MarkdownStyles;
  /** Changes to the default rendering, by element. */
  rules?: RenderRules;
  /** A parser with other options. */
  markdownIt?: MarkdownIt;
  /** Handles pressed links. If it returns true, the link opens externally, which is the default for all. */
  onLinkPress?: LinkHandler;
}

/** Renders Markdown, for translations and notices. */
export function MarkdownText({ markdownText, style, rules, markdownIt, onLinkPress }: Props) {
  const { colors } = useTheme();
  const tree = useMemo(
    () => parseMarkdown(markdownIt ?? getParser(), markdownText),
    [markdownIt, markdownText],
  );
  const usual: Record<string, TextStyle> = {
    body: { ...textStyle.body, color: colors.text1, gap: 12 },
    heading1: textStyle.title,
    heading2: textStyle.heading,
    heading3: textStyle.bodyStrong,
    strong: { ...face.semibold },
    em: { fontStyle: 'italic' },
    s: { textDecorationLine: 'line-through' },
    link: { color: colors.highlight },
    bullet_list: { gap: 8 },
    ordered_list: { gap: 8 },
    blockquote: { borderStartWidth: 2, borderColor: colors.stroke, paddingStart: 12 },
    hr: { height: 1, backgroundColor: colors.divider2 },
    code_inline: { fontFamily: 'monospace' },
    code_block: { fontFamily: 'monospace' },
  };
  const styles: MarkdownStyles = { ...usual };
  for (const [name, own] of Object.entries(style ?? {})) {
    (styles as Record<string, MarkdownStyles[string]>)[name] = [usual[name], own];
  }
  return render(tree, { ...defaultRenderRules, ...rules }, styles, onLinkPress);
}
