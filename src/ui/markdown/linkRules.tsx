import { View } from 'react-native';
import { TopRightArrowSvg } from '@/ui/icon/TopRightArrowSvg';
import { Text } from '@/ui/text/Text';
import { defaultRenderRules, type RenderRule, type RenderRules } from './renderRules';

/**
 * A link that ends in an arrow: it leads out of the application. It flows with the text around it, and the arrow stays
 * with its last word.
 */
export const linkRule: RenderRule = (node, ...rest) => (
  <Text key={node.key}>
    {defaultRenderRules.link(node, ...rest)}
    {'\u2060'}
    {/* It stands on the line as a letter does. */}
    <TopRightArrowSvg size={14} style={{ marginBottom: -3 }} />
  </Text>
);

/** Links with their arrow in running text; a paragraph that begins with one stands off from the text above it. */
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

/** Whether a text holds a link: a label in brackets and, right behind it, a target in parentheses. */
export function withMarkdownLink(text: string): boolean {
  return /\[[^\]]+\]\([^)]*\)/.test(text);
}
