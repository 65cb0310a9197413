import type { MarkdownIt, Token } from 'markdown-it';

/** One element of a parsed text, such as a paragraph, a link or a run of plain text. */
export interface MarkdownNode {
  key: string;
  /** `paragraph`, `link`, `strong`, `bullet_list` …; a `textgroup` is what flows together, `text` one run of it. */
  type: string;
  /** The characters of a node that holds no others. */
  content: string;
  attributes: Record<string, string>;
  children: MarkdownNode[];
}

const TYPES: Record<string, string> = {
  inline: 'textgroup',
  // Translators break lines where they want them broken.
  softbreak: 'hardbreak',
  fence: 'code_block',
};

function typeOf(token: Token): string {
  const type = token.type.replace(/_(open|close)$/, '');
  return type === 'heading' ? `heading${token.tag.slice(1)}` : (TYPES[type] ?? type);
}

/** The parser answers a flat list, in which elements open and close. */
function addTokens(parent: MarkdownNode, tokens: readonly Token[]) {
  const open = [parent];
  for (const token of tokens) {
    const into = open[open.length - 1] as MarkdownNode;
    // A paragraph that the text does not set apart, as in a list without blank lines.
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
