/*
 * Checks what is left of the partner features when their settings are missing. One XRP setup goes
 * through two phases: first just the Doppler API address is set, then that is withdrawn too. Both
 * phases share the same client and data source, so what changes between them is the value returned
 * by the `api` spy.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { prepareDatabase } from '@/platform/database';
import { DopplerApiClient } from '@/services/doppler/dopplerClient';
import { DelegationDopplerDataSource, StakeDopplerDataSource } from '@/services/doppler/dopplerSources';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { StakeLombardDataSource } from '@/services/lombard/lombardSources';
import { isOffered } from '@/state/stakingInfo';
import { getGauntletTermsUrl } from './gauntlet/gauntletOffer';

beforeAll(prepareDatabase);
// Puts the real `Config` getters back, so that the mocked settings can't leak into another test.
afterEach(() => vi.restoreAllMocks());

test('without a partner’s setting, what needs it isn’t offered, and what is held there can still be seen', async () => {
  const { XRP } = CoinType;
  for (const name of ['getDopplerWebUrl', 'getGauntletWebUrl', 'getLombardPartnerId'] as const)
    vi.spyOn(Config, name).mockReturnValue('');
  const api = vi.spyOn(Config, 'getDopplerApiUrl').mockReturnValue('https://partner.example');
  // Replaces the network: whatever is requested, the answer has a claimable amount of 5, which the
  // first position check expects back as `amount: '5'`.
  const doppler = new DopplerApiClient({ get: async () => ({ claimableAmount: '5' }) });
  const offers = await Promise.all([
    new StakeDopplerDataSource(doppler).fetchCoinListNoThrow([XRP]),
    new StakeLombardDataSource(getLombardClient()).fetchCoinListNoThrow(),
  ]);
  // The lists are joined before the check, so the two `false` values also prove that two coins are
  // still listed, marked as not offered.
  expect(offers.flat().map(isOffered)).toEqual([false, false]);
  const delegationRequests = [{ coinType: XRP, addresses: ['r1'] }];
  const positions = new DelegationDopplerDataSource(doppler);
  const [held] = await positions.fetchDelegationList({ delegationRequests, posCoinList: [], cardId: 'QDU1' });
  expect(held?.delegations).toMatchObject([{ amount: '5' }]);
  // Without the partner's address, nobody can be asked, and the home doesn't wait for an answer.
  api.mockReturnValue('');
  const [known] = await positions.fetchDelegationList({
    delegationRequests,
    posCoinList: [],
    cardId: 'QDU1',
  });
  expect(known?.delegations).toEqual([]);
  expect(getGauntletTermsUrl()).toBeUndefined();
});
