/*
 * Turns the parsed tree into React Native elements. `render` works from the leaves upwards: it
 * renders the children of a node first, then passes them to the rule for the node's type, along
 * with the chain of parents. Containers become Views and get the box part of their own styles,
 * while text elements become Texts and get the text part, collected from their parents too.
 * Callers can replace rules and styles by element name.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { followLink } from '@/platform/links';
import { TextLink } from '@/ui/link/TextLink';
import { Text } from '@/ui/text/Text';
import { tabular } from '@/ui/theme/scale';
import type { MarkdownNode } from './parse';

/** Styles by element: `body`, `paragraph`, `heading1`, `strong`, `link`, `bullet_list`, `list_item` … */
export type MarkdownStyles = Readonly<Record<string, StyleProp<TextStyle>>>;

/** Called with the URL of a pressed link. Returns whether it should also open externally. */
export type LinkHandler = (url: string) => boolean;

/** Renders an element. `parents` starts with the closest one. */
export type RenderRule = (
  node: MarkdownNode,
  children: ReactNode[],
  parents: readonly MarkdownNode[],
  styles: MarkdownStyles,
  onLinkPress?: LinkHandler,
) => ReactNode;

export type RenderRules = Readonly<Record<string, RenderRule>>;

/**
 * Divides style names between Texts and Views. `fontSize` and `textAlign` match, `gap` and
 * `backgroundColor` don't. An element that is drawn as a Text, like `strong`, therefore ignores a
 * padding or background in its style.
 */
const OF_TEXT = /^(color$|font|text|letterSpacing|lineHeight|writingDirection|userSelect)/;

function pick(style: StyleProp<TextStyle>, wanted: (name: string) => boolean): TextStyle {
  // Flattening resolves nested arrays, where later entries win, so a caller's changes replace the
  // defaults. An element without styles gives an empty object.
  return Object.fromEntries(Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => wanted(name)));
}

/** The view styles of an element. */
function boxOf(node: MarkdownNode, styles: MarkdownStyles): ViewStyle {
  return pick(styles[node.type], name => !OF_TEXT.test(name));
}

/** The text styles of an element. Views don't pass them on, so collect them from all parents. */
function textOf(node: MarkdownNode, parents: readonly MarkdownNode[], styles: MarkdownStyles): TextStyle {
  // The outermost element comes first, so that the closest one wins. For a link in a paragraph the
  // order is body, paragraph, textgroup, link, and the link's colour replaces that of the body.
  const above = [node, ...parents].reverse().map(({ type }) => styles[type]);
  return pick(above, name => OF_TEXT.test(name));
}

const box: RenderRule = (node, children, _parents, styles) => (
  <View key={node.key} style={boxOf(node, styles)}>
    {children}
  </View>
);

/**
 * The level is the last character of the type: `heading2` gives 2.
 */
const heading: RenderRule = (node, children, _parents, styles) => (
  <View
    key={node.key}
    accessible
    style={boxOf(node, styles)}
    role="heading"
    aria-level={Number(node.type.slice(-1))}
  >
    {children}
  </View>
);

const flowing: RenderRule = (node, children, parents, styles) => (
  <Text key={node.key} style={textOf(node, parents, styles)}>
    {children}
  </Text>
);

/**
 * For elements that have their text in `content` instead of in children.
 */
const characters: RenderRule = (node, _children, parents, styles) => (
  <Text key={node.key} style={textOf(node, parents, styles)}>
    {node.content}
  </Text>
);

/**
 * Numbers follow from the position in the list. The parser sets `start` only if a list doesn't
 * begin with 1: if it begins with 3, the second item gets 3 + 1, so "4.".
 */
function bulletOf(node: MarkdownNode, list: MarkdownNode | undefined): string {
  if (list?.type !== 'ordered_list') return '•';
  return `${Number(list.attributes.start ?? 1) + list.children.indexOf(node)}.`;
}

/**
 * `satisfies` keeps the exact keys, so that other rules can call `defaultRenderRules.link` without
 * checking that it exists.
 */
export const defaultRenderRules = {
  body: box,
  paragraph: box,
  heading1: heading,
  heading2: heading,
  heading3: heading,
  heading4: heading,
  heading5: heading,
  heading6: heading,
  blockquote: box,
  bullet_list: box,
  ordered_list: box,
  hr: box,

  // The closest parent of an item is its list, which decides between a bullet and a number.
  // `bullet_list_icon` and `bullet_list_content` are names of styles, not of elements, and apply
  // to ordered lists as well.
  list_item: (node, children, parents, styles) => (
    <View key={node.key} style={[rowStyles.row, boxOf(node, styles)]}>
      <Text style={[rowStyles.bullet, textOf(node, parents, styles), styles.bullet_list_icon]}>
        {bulletOf(node, parents[0])}
      </Text>
      <View style={[rowStyles.content, pick(styles.bullet_list_content, name => !OF_TEXT.test(name))]}>
        {children}
      </View>
    </View>
  ),

  textgroup: flowing,
  strong: flowing,
  em: flowing,
  s: flowing,
  text: characters,
  code_inline: characters,
  code_block: characters,
  hardbreak: () => '\n',

  // Without a handler the link is followed. With one, it is followed only if the handler returns
  // true.
  link: (node, children, parents, styles, onLinkPress) => {
    const url = node.attributes.href ?? '';
    const open = () => {
      if (!onLinkPress || onLinkPress(url)) followLink(url);
    };
    return (
      <TextLink key={node.key} style={textOf(node, parents, styles)} onPress={open}>
        {children}
      </TextLink>
    );
  },
} satisfies RenderRules;

/** Renders the parsed text. Elements without a rule only render their children. */
export function render(
  node: MarkdownNode,
  rules: RenderRules,
  styles: MarkdownStyles,
  onLinkPress?: LinkHandler,
  parents: readonly MarkdownNode[] = [],
): ReactNode {
  // The closest parent must come first: `textOf` and `bulletOf` rely on this order.
  const inner = [node, ...parents];
  const children = node.children.map(child => render(child, rules, styles, onLinkPress, inner));
  return (rules[node.type] ?? box)(node, children, parents, styles, onLinkPress);
}

const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  // The same width for one and two digits, so that the texts are aligned.
  bullet: { minWidth: 16, ...tabular },
  content: { flex: 1, gap: 8 },
});
