import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { EndsText } from './EndsText';

test.each([
  ['0x9858Ef…aEda94', '0x9858Ef…aEda94'],
  ['من \u20680x9858Ef…aEda94\u2069', '0x9858Ef…aEda94'],
  ['0x9858Ef…aEda94から', '0x9858Ef…aEda94'],
  ['Ethereum 1 0x9858Ef…aEda94', '0x9858Ef…aEda94'],
])('in “%s” the address alone is laid out from left to right', (text, address) => {
  const { container } = render(<EndsText text={text} />);
  const fromLeft = [...container.querySelectorAll<HTMLElement>('div')].filter(
    element => getComputedStyle(element).direction === 'ltr' && element.textContent === address,
  );
  expect(fromLeft).toHaveLength(1);
  expect(container.textContent?.replace('\u00a0', ' ')).toBe(text.replace(/[\u2068\u2069]/g, ''));
  // Between words of another direction, a space keeps its place only if it stands alone.
  const texts = [...container.querySelectorAll('div')].filter(({ children }) => !children.length);
  expect(texts.filter(({ textContent }) => /\S\s$|^\s\S/.test(textContent ?? ''))).toEqual([]);
  // Browsers find a text's direction by its letters. iPhones only know its own.
  const beginning = texts.find(({ textContent }) => textContent?.endsWith('…')) as HTMLElement;
  beginning.removeAttribute('dir');
  expect(getComputedStyle(beginning).direction).toBe('ltr');
});
