/*
 * Follows Markdown from the source text to links that can be pressed: which targets are opened,
 * and how descriptions decorate them. `Linking.openURL` is a spy, so nothing is really opened.
 * Both rendering tests share one text with a local target, a link inside a paragraph and a link
 * that begins one.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Linking } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { DescriptionMarkdownText } from './DescriptionMarkdownText';
import { withMarkdownLink } from './linkRules';
import { MarkdownText } from './MarkdownText';

const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
beforeEach(() => openURL.mockClear());

const TEXT =
  'Read the [terms](local:terms) or [ask](https://example.com/ask).\n\n[Site](https://example.com)';

test('links open in the browser, except those that a handler takes and those that aren’t web pages', () => {
  const { rerender } = render(<MarkdownText markdownText={TEXT} />);
  // Presses the links in their order and then empties the spy, so that each call returns only the
  // URLs of its own round.
  const press = () => {
    for (const link of screen.getAllByRole('link')) fireEvent.click(link);
    const opened = openURL.mock.calls.map(([url]) => url);
    openURL.mockClear();
    return opened;
  };
  expect(press()).toEqual(['https://example.com/ask', 'https://example.com']);

  // True means that the link also opens externally, so this handler keeps two of the three links
  // to itself.
  const onLinkPress = vi.fn((url: string) => url.endsWith('/ask'));
  rerender(<MarkdownText markdownText={TEXT} onLinkPress={onLinkPress} />);
  expect(press()).toEqual(['https://example.com/ask']);
  expect(onLinkPress).toHaveBeenCalledWith('local:terms');
});

test('in a description, links end in an arrow, and a paragraph that begins with one has a margin', () => {
  const { container } = render(<DescriptionMarkdownText markdownText={TEXT} />);
  expect(container.querySelectorAll('svg')).toHaveLength(3);
  const spaceAbove = (text: string) => {
    // Climbs up from the text, because the margin is on the View of the paragraph and not on the
    // text itself.
    for (let box = screen.getByText(text) as Element | null; box; box = box.parentElement) {
      if (getComputedStyle(box).marginTop === '8px') return true;
    }
    return false;
  };
  expect(spaceAbove('Site')).toBe(true);
  expect(spaceAbove('ask')).toBe(false);
});

// A target may be empty but a label may not, and nothing may stand between the two pairs of
// brackets.
test.each([
  ['See [this](https://a.example).', true],
  ['[this]()', true],
  ['[](https://a.example)', false],
  ['https://a.example', false],
  ['[this] (https://a.example)', false],
])('%o holds a link: %s', (text, holds) => {
  expect(withMarkdownLink(text)).toBe(holds);
});
