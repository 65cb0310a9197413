/*
 * Moves the marks of task list items from their text into a `checked` attribute, which a render
 * rule can read.
 */
import type { MarkdownIt, Token } from 'markdown-it';

const MARK = /^\[([ x])\] /i;

function findMark(tokens: readonly Token[], index: number): string | undefined {
  // The text's token comes two after its list item's. At the first two indexes the slice can't
  // yield all three, so nothing matches.
  const [item, paragraph, inline] = tokens.slice(index - 2, index + 1);
  const isFirstOfItem = item?.type === 'list_item_open' && paragraph?.type === 'paragraph_open';
  return isFirstOfItem && inline?.type === 'inline' ? MARK.exec(inline.content)?.[1] : undefined;
}

/** A parser plugin: "[x] " or "[ ] " at the start of a list item makes it ticked or unticked. */
export function MarkdownItTaskLists(parser: MarkdownIt): void {
  parser.core.ruler.after('inline', 'task-lists', ({ tokens }) => {
    for (const [index, token] of tokens.entries()) {
      const mark = findMark(tokens, index);
      // An unticked mark is a space, which is still truthy. Only a missing mark is skipped.
      if (!mark) continue;
      tokens[index - 2]?.attrSet('checked', String(mark !== ' '));
      // The mark and its space are 4 characters: "[x] Done" becomes "Done". The `inline` rule has
      // already built the children, so the first of them needs the same cut.
      token.content = token.content.slice(4);
      const [first] = token.children ?? [];
      if (first?.type === 'text') first.content = first.content.slice(4);
    }
  });
}
