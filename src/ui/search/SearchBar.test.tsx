/*
 * Renders the search field under a small stateful parent and checks which buttons it offers in
 * each state and what it reports. A table then checks which part of a message is highlighted.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { HighlightText } from './HighlightText';
import SearchBar from './SearchBar';

const networks = [
  { name: 'Ethereum', chainId: 1, rpcUrl: 'https://eth.example' },
  { name: 'BNB Smart Chain', chainId: 56, rpcUrl: 'https://bnb.example' },
];

/**
 * Keeps the text in state because the field is controlled: without it, typing would never bring up
 * the Clear button.
 */
function Search({ onResult }: { onResult: (results: unknown) => void }) {
  const [text, setText] = useState('');
  return (
    <SearchBar
      list={networks}
      keys={['name']}
      exactSearchKeys={['rpcUrl']}
      resultProperties={['chainId']}
      searchText={text}
      placeholder="Search"
      onChangeSearchText={setText}
      onChangeSearchResult={onResult}
    />
  );
}

/**
 * Names a button by its label or, if it has none, by its text.
 */
const buttons = () => screen.queryAllByRole('button').map(button => button.ariaLabel ?? button.textContent);

test('the search field offers to paste, clear and cancel, and returns the matching items', () => {
  const onResult = vi.fn();
  render(<Search onResult={onResult} />);
  const field = screen.getByTestId('search_input');
  expect(buttons()).toEqual([]);
  fireEvent.focus(field);
  expect(buttons()).toEqual(['Paste', 'Cancel']);

  // This text occurs only in `rpcUrl`, so the match proves that the field is searched, although
  // the result leaves it out.
  fireEvent.change(field, { target: { value: 'bnb.ex' } });
  expect(onResult).toHaveBeenLastCalledWith([{ name: 'BNB Smart Chain', chainId: 56 }]);
  expect(buttons()).toEqual(['Clear', 'Cancel']);

  // Forget the calls made by typing, so that the check below sees only what Cancel does.
  onResult.mockClear();
  fireEvent.click(screen.getByText('Cancel'));
  expect(buttons()).toEqual(['Clear']);
  expect(onResult).not.toHaveBeenCalled();
  fireEvent.click(screen.getByLabelText('Clear'));
  expect((field as HTMLInputElement).value).toBe('');
});

test.each([
  ['Send [[ETH]] now', 'ETH'],
  ['Send [[1]] or [[2]] now', '1]] or [[2'],
  ['Send [[ETH now', undefined],
])('in %o the highlighted part is %o', (message, marked) => {
  const { container } = render(<HighlightText message={message} delimiter={['[[', ']]']} />);
  // With no closing mark, the inner span is empty, and its empty text becomes `undefined` here.
  expect(container.querySelector('span')?.textContent || undefined).toBe(marked);
});
