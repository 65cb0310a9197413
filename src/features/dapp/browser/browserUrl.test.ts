/*
 * Checks which typed texts open as addresses and which become searches, and that referral
 * parameters are added by host.
 */
import { expect, test } from 'vitest';
import { applyReferralLink, parseUrl } from './browserUrl';

/**
 * Compares just the end of the URL, whatever the search engine's address is. The words become part
 * of a regular expression, so parentheses in them need a backslash.
 */
const search = (words: string) => expect.stringMatching(`/\\?q=${words}$`);

test.each([
  ['dexter.example/swap?a=b', 'https://dexter.example/swap?a=b'],
  [' https://dexter.example ', 'https://dexter.example/'],
  ['localhost:3000', 'http://localhost:3000/'],
  ['192.168.1.4/x', 'http://192.168.1.4/x'],
  ['münchen.example', 'https://xn--mnchen-3ya.example/'],
  ['how to swap', search('how%20to%20swap')],
  ['dexter', search('dexter')],
  ['javascript:alert(1)', search('javascript%3Aalert\\(1\\)')],
  ['file:///etc/passwd', search('file%3A%2F%2F%2Fetc%2Fpasswd')],
  ['3.14', search('3.14')],
])('typing "%s" opens %s', (text, address) => expect(parseUrl(text).href).toEqual(address));

// The partner's URL must also keep its own query.
test('only partners’ URLs get the referral parameter', () => {
  const refer = (url: string) => applyReferralLink(new URL(url)).href;
  expect(refer('https://dexter.example/swap?a=b')).toBe('https://dexter.example/swap?a=b&ref=quendalion');
  expect(refer('https://other.example/')).toBe('https://other.example/');
});
