/*
 * Renders a product's intro text from markdown in the theme's colours. The parser adds the task
 * list plugin, which leaves a `checked` attribute on list items; the `list_item` rule below reads
 * it and draws a check icon in place of the usual marker.
 */
import createParser from 'markdown-it';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { linkRule } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { defaultRenderRules, type RenderRules } from '@/ui/markdown/renderRules';
import { space, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { lazy } from '@/utils/singleton';
import { MarkdownItTaskLists } from './markdownTaskLists';

/**
 * `typographer` turns on markdown-it's typographic replacements, such as "(c)" to "©".
 */
const getParser = lazy(() => createParser({ typographer: true }).use(MarkdownItTaskLists));

const rules: RenderRules = {
  link: linkRule,
  // The plugin stores text, not a boolean, so the comparison is with 'true'. An unticked item
  // ('false') and an item without a mark (undefined) both fall through to the default rule.
  list_item: (node, children, parents, looks) =>
    node.attributes.checked === 'true' ? (
      <View key={node.key} style={styles.item}>
        <Icon name="check" size={16} color="success" />
        <View style={styles.text}>{children}</View>
      </View>
    ) : (
      defaultRenderRules.list_item(node, children, parents, looks)
    ),
};

/** A short explanation of the product. */
export function StakingIntroMarkdown({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  return (
    <MarkdownText
      markdownText={markdownText}
      markdownIt={getParser()}
      rules={rules}
      style={{ body: { ...textStyle.support, color: colors.text2 }, link: textStyle.body }}
    />
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: space.xs },
  text: { flex: 1 },
});
