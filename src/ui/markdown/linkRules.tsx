import { View } from 'react-native';
import { TopRightArrowSvg } from '@/ui/icon/TopRightArrowSvg';
import { Text } from '@/ui/text/Text';
import { defaultRenderRules, type RenderRule, type RenderRules } from './renderRules';

/**
 * A link with an arrow, for targets outside of the application. It wraps like normal text, and the arrow
 * stays with the last word.
 */
export const linkRule: RenderRule = (node, ...rest) => (
  <Text key={node.key}>
    {defaultRenderRules.link(node, ...rest)}
    {'\u2060'}
    {/* Aligns the arrow with the text. */}
    <TopRightArrowSvg size={14} style={{ marginBottom: -3 }} />
  </Text>
);

/** Links with an arrow in continuous text. Paragraphs that start with a link get extra space above. */
export const externalLinkRules: RenderRules = {
  link: linkRule,
  paragraph: (node, children) => {
    const startsWithLink = node.children[0]?.children[0]?.type === 'link';
    return (
      <View key={node.key} style={{ marginTop: startsWithLink ? 8 : 0 }}>
        {children}
      </View>
    );
  },
};

/** Whether a text contains a Markdown link, like "[label](target)". */
export function withMarkdownLink(text: string): boolean {
  return /\[[^\]]+\]\([^)]*\)/.test(text);
}
