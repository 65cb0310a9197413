/*
 * Runs `findPayment` against simulated services and a real delegation store, through each of its
 * answers and two failures. Each case gives `find` its own transaction id, so rows from earlier
 * cases don't match later ones. The last case shuts the services down, so cases that need them
 * must come before it.
 */
import { getLedger } from 'simulators/services/nodes/ledger';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { prepareDatabase } from '@/platform/database';
import { getCoinEndpoint } from '@/services/backend/coinEndpoint';
import { findPayment } from './lostPayment';

const CARD = 'QDU1';
const ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  await prepareDatabase();
});
afterAll(() => services.close());

test('no second payment while Bitcoin’s network has the first, or can’t tell', async () => {
  getLedger('BTC').fund(ADDRESS, '1');
  // The funding entry gives an id that the simulated Bitcoin network really knows.
  const known = getLedger('BTC').getEntries(ADDRESS)[0]?.txId ?? '';
  const find = (txId: string, isStored = true) => {
    const delegation: UserDelegation = {
      id: txId,
      coinType: CoinType.BTC86,
      address: '0xAb',
      validatorAddress: '',
      validatorName: '',
      validatorIconUrl: '',
      amount: '0.1',
      status: StakingStatus.LOCAL_EXPIRED,
    };
    // Without a stored row, `findPayment` answers 'seen' before it asks the network.
    if (isStored) getDelegationRepository().saveDelegation(CARD, delegation);
    return findPayment(CARD, { id: txId, txId, delegation });
  };
  expect(await find('shown by the partner', false)).toBe('seen');
  expect(await find(known)).toBe('onItsWay');
  expect(await find('0'.repeat(64))).toBe('lost');
  const failed = { data: { getTransactionDetail: null }, errors: [{ message: 'no node' }] };
  // Replaces one answer only. An answer with errors and a null transaction must reject, not count
  // as 'lost'.
  vi.spyOn(getCoinEndpoint(), 'post').mockResolvedValueOnce({ data: failed, headers: {} } as never);
  await expect(find('2'.repeat(64))).rejects.toThrow('no node');
  // With nothing left to answer, the lookup must reject too.
  await services.close();
  await expect(find('1'.repeat(64))).rejects.toThrow();
});
