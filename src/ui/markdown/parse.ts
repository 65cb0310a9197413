import type { MarkdownIt, Token } from 'markdown-it';

/** An element of the parsed text, for example a paragraph, a link or plain text. */
export interface MarkdownNode {
  key: string;
  /** `paragraph`, `link`, `strong`, `bullet_list` … A `textgroup` contains `text`s that wrap together. */
  type: string;
  /** The text of an element without children. */
  content: string;
  attributes: Record<string, string>;
  children: MarkdownNode[];
}

const TYPES: Record<string, string> = {
  inline: 'textgroup',
  // Line breaks in translations are intentional.
  softbreak: 'hardbreak',
  fence: 'code_block',
};

function typeOf(token: Token): string {
  const type = token.type.replace(/_(open|close)$/, '');
  return type === 'heading' ? `heading${token.tag.slice(1)}` : (TYPES[type] ?? type);
}

/** The parser returns a flat list of opening and closing tags. */
function addTokens(parent: MarkdownNode, tokens: readonly Token[]) {
  const open = [parent];
  for (const token of tokens) {
    const into = open[open.length - 1] as MarkdownNode;
    // A paragraph that isn't separated by blank lines, for example in a list.
    if (token.hidden) continue;
    if (token.nesting < 0) {
      open.pop();
      continue;
    }
    const node: MarkdownNode = {
      key: `${into.key}.${into.children.length}`,
      type: typeOf(token),
      content: token.content,
      attributes: Object.fromEntries((token.attrs ?? []).map(([name, value]) => [name, String(value)])),
      children: [],
    };
    into.children.push(node);
    if (token.type === 'inline') addTokens(node, token.children ?? []);
    if (token.nesting > 0) open.push(node);
  }
}

export function parseMarkdown(parser: MarkdownIt, text: string): MarkdownNode {
  const body: MarkdownNode = { key: '0', type: 'body', content: '', attributes: {}, children: [] };
  addTokens(body, parser.parse(text, {}));
  return body;
}
