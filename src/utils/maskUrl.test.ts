import { expect, test } from 'vitest';
import { maskUrl, maskUrlsDeep } from './maskUrl';

test.each([
  ['https://rpc.example.org/', 'https://rpc.example.org/'],
  ['https://rpc.example.org:8545/v3/mainnet', 'https://rpc.example.org:8545/v3/mainnet'],
  ['https://eth.example.org/v2/abcdef0123456789ABCDEF01', 'https://eth.example.org/v2/***'],
  ['https://eth.example.org/v2/aB3_dE-f0123_456789-Xy', 'https://eth.example.org/v2/***'],
  ['https://me:secret@rpc.example.org/x?apikey=short&y=1', 'https://rpc.example.org/x?apikey=***&y=***'],
  ['no address', '***'],
])('what a log shows of %s', (url, masked) => {
  expect(maskUrl(url)).toBe(masked);
});

test('URLs inside a report are masked, too', () => {
  const key = 'f00dfeedf00dfeedf00dfeed';
  const text = `"https://node.example/v3/${key}?apikey=short" failed, then (wss://me:word@node.example/${key})`;
  const masked = JSON.stringify(maskUrlsDeep({ message: text, data: [{ url: text }], count: 2 }));
  expect(masked).not.toMatch(/f00d|short|me:word/);
  expect(masked).toContain('failed, then (wss://node.example/***');
  expect(masked).toContain('"count":2');
});
