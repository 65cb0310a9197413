import { expect, test } from 'vitest';
import { maskUrl } from './maskUrl';

test.each([
  ['https://rpc.example.org/', 'https://rpc.example.org/'],
  ['https://rpc.example.org:8545/v3/mainnet', 'https://rpc.example.org:8545/v3/mainnet'],
  ['https://eth.example.org/v2/abcdef0123456789ABCDEF01', 'https://eth.example.org/v2/***'],
  ['https://me:secret@rpc.example.org/x?apikey=short&y=1', 'https://rpc.example.org/x?apikey=***&y=***'],
  ['no address', '***'],
])('%s', (url, masked) => {
  expect(maskUrl(url)).toBe(masked);
});
