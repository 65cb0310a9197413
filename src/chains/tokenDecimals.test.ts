/*
 * Compares the `unit` in the table of official tokens with the decimals that a chain's own adapter
 * reads from the test services. The services start once before the cases and close after the last.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { OFFICIAL_TOKENS } from '@/coins/tokens.table';
import { SolanaApiAdapter } from './solana/solanaApiAdapter';
import { SuiApiAdapter } from './sui/suiApiAdapter';
import { TonApiAdapter } from './ton/tonApiAdapter';
import { TronApiAdapter } from './tron/tronApiAdapter';
import { getTronWebClient } from './tron/tronWebClient';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

test.each([
  [CoinType.TRX, () => new TronApiAdapter(CoinType.TRX, getTronWebClient())],
  [CoinType.SOL, () => new SolanaApiAdapter()],
  [CoinType.SUI, () => new SuiApiAdapter()],
  [CoinType.TON, () => new TonApiAdapter()],
])('a token’s decimals are read from its own contract: %s', async (chain, open) => {
  // At most four tokens per chain, which bounds the requests that run side by side.
  const tokens = (OFFICIAL_TOKENS[chain] ?? []).slice(0, 4);
  const told = tokens.map(token => open().fetchTokenDecimals(getTokenType(chain, token.contractAddress)));
  expect(await Promise.all(told)).toEqual(tokens.map(({ unit }) => Number(unit)));
  // Without this, a chain missing from the table would pass, since two empty lists are equal.
  expect(tokens.length).toBeGreaterThan(0);
});
