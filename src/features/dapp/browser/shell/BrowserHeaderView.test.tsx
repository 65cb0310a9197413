/*
 * Checks what the address bar does with a submitted text: hold it back with a notice, pass it on,
 * or connect. The helper renders the real header with the real input, so the tests cover how both
 * work together. The first two tables mark the border between recovery phrases and ordinary
 * searches from either side.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { IsGuestContext } from '@/features/guest/guestContext';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import { getNumericMnemonic } from '@/services/secrets/numericMnemonic';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { BrowserHeaderView } from './BrowserHeaderView';

/**
 * Twelve words, from which the table below derives its variants.
 */
const PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const NOTICE = /looks like a recovery phrase/;

/**
 * The focus comes first because the header then puts the page's address into the field, which
 * would overwrite a text entered before. Returns the spy for the checks.
 */
function submit(text: string) {
  const onSubmit = vi.fn();
  const others = { isLoading: false, onRefresh() {}, onMore() {}, onClose() {} };
  renderOnPhone(
    <IsGuestContext value={{ isGuest: false }}>
      <BrowserHeaderView url="https://dexter.example" onSubmit={onSubmit} {...others} />
    </IsGuestContext>,
  );
  const field = screen.getByTestId('browser_address');
  field.focus();
  fireEvent.change(field, { target: { value: text } });
  fireEvent.keyDown(field, { key: 'Enter' });
  return onSubmit;
}

// The variants keep enough of the phrase to give it away: the one without "wave" still has eleven
// words.
test.each([
  ['as it is', PHRASE],
  ['in capitals, with dots, which make it look like a host', PHRASE.toUpperCase().replaceAll(' ', '.')],
  ['numbered', PHRASE.split(' ').reduce((text, word, index) => `${text}${index + 1}. ${word} `, '')],
  ['in numbers', getNumericMnemonic(PHRASE)],
  ['with a misspelled word', PHRASE.replace('sausage', 'sausege')],
  ['without one word', PHRASE.replace('wave ', '')],
  ['of 24 words, two of them misspelled', `${PHRASE} ${PHRASE}`.replaceAll('yellow', 'yelow')],
  ['with words around it', `the phrase of my wallet: ${PHRASE} is this safe`],
])('a recovery phrase %s is never searched for', (_, text) => {
  expect(submit(text)).not.toHaveBeenCalled();
  // `getByText` throws if the notice is missing, so this line is a check too.
  screen.getByText(NOTICE);
});

// The counterpart: ten words of the phrase pass, and so does a text that merely starts with "wc:".
test.each([
  'what can you do when your wallet will not open after an update',
  'legal winner thank year wave sausage worth useful legal winner',
  'https://dexter.example/swap?from=legal&to=winner',
  'wc: what is it?',
])('"%s" is searched for', text => {
  expect(submit(text)).toHaveBeenCalledWith(text);
  expect(screen.queryByText(NOTICE)).toBeNull();
});

test('a site’s WalletConnect link connects, and its key isn’t told to a search engine', () => {
  const connect = vi.spyOn(RootNavigation, 'navigateToWalletConnectFromDeeplink').mockReturnValue();
  // Both keys have 64 hexadecimal digits. The link is submitted with a space on each side and must
  // arrive without them.
  const link = `wc:${'7f'.repeat(32)}@2?relay-protocol=irn&symKey=${'58'.repeat(32)}`;
  expect(submit(` ${link} `)).not.toHaveBeenCalled();
  expect(connect).toHaveBeenCalledExactlyOnceWith(link);
  expect(screen.queryByDisplayValue(/symKey/)).toBeNull();
});
