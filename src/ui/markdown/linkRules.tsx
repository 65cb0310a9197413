import { StyleSheet, View } from 'react-native';
import { TopRightArrowSvg } from '@/ui/icon/TopRightArrowSvg';
import { defaultRenderRules, type RenderRule, type RenderRules } from './renderRules';

const withArrow =
  (above: number): RenderRule =>
  (node, ...rest) => (
    <View key={node.key} style={[styles.row, { marginTop: above }]}>
      {defaultRenderRules.link(node, ...rest)}
      <TopRightArrowSvg />
    </View>
  );

/** A link that ends in an arrow: it leads out of the application. */
export const linkRule: RenderRule = withArrow(8);

/** Links with their arrow in running text; a paragraph that begins with one stands off from the text above it. */
export const externalLinkRules: RenderRules = {
  link: withArrow(0),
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

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
