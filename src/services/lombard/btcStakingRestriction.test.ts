/*
 * Runs checkRestricted against simulated services. They are started once and shared by both tests,
 * so the second one resets them before it sets up its own failure.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SECOND } from '@/utils/time';
import { checkRestricted } from './btcStakingRestriction';

let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

const THIEF = '0x1234567890123456789012345678901234567890';
const wallets = [
  { coinType: CoinType.DOGE, addresses: ['DDoge'] },
  { coinType: CoinType.ETH, addresses: ['0xAb', THIEF] },
];

test('an address under sanctions is found beside a coin that the backend doesn’t know', async () => {
  await services.fail({ path: '/api', unknownChain: 'DOGE' });
  expect(await checkRestricted(wallets)).toBe(false);
  const checked = { address: THIEF, isSanctioned: true };
  // The address comes back twice, first as not sanctioned: one sanctioned entry is enough,
  // whatever the others say.
  const body = { data: { checkSanctionedAddresses: [{ ...checked, isSanctioned: false }, checked] } };
  await services.fail({ path: '/api', contains: THIEF, status: 200, body });
  expect(await checkRestricted(wallets)).toBe(true);
});

test('whoever doesn’t answer holds the page up for seconds, and restricts nobody', async () => {
  await services.reset();
  await services.fail({ path: '/', delay: 20 * SECOND });
  const start = Date.now();
  expect(await checkRestricted(wallets, ['TWN'])).toBe(false);
  // Country and sanctions are asked side by side, each with its own limit, so the two waits don't
  // add up.
  expect(Date.now() - start).toBeLessThan(8 * SECOND);
}, 15_000);
