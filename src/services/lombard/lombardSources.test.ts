import type { Contract } from 'ethers';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { prepareDatabase } from '@/platform/database';
import { getAPICache } from '@/services/backend/apiCache';
import type { AxiosFetcher } from '@/services/http/axiosFetcher';
import { type ChainAccess, provideChainAccess } from '@/services/nodes/chainAccess';
import { sumStaked } from '@/services/staking/stakeAssets';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { LombardClient } from './lombardClient';
import {
  DelegationLombardDataSource,
  startLombardRow,
  LombardDelegationPayloadType as Type,
} from './lombardSources';

const OWNER = '0xAb';
const CARD = 'QDU1';

/** In its smallest unit. */
let lbtc = 0n;

beforeAll(async () => {
  await prepareDatabase();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const contract = { getFunction: () => ({ staticCall: async () => lbtc }) } as unknown as Contract;
  provideChainAccess({ getErc20Contract: async () => contract } as unknown as ChainAccess);
});

test('what came to its end while nobody looked is not asked for again', async () => {
  const repository = getDelegationRepository();
  const filter = { cardId: CARD, coinTypes: [CoinType.BTC86], addresses: [OWNER] };
  const sent = (id: string, status: StakingStatus, payloadType: Type): UserDelegation => ({
    id,
    coinType: CoinType.BTC86,
    address: OWNER,
    validatorAddress: '',
    validatorName: '',
    validatorIconUrl: '',
    amount: '0.1',
    status,
    payloadType,
    localPendingLifetimeMs: -1,
  });
  for (const name of ['over', 'lost']) {
    repository.saveDelegation(CARD, sent(`${name}In`, StakingStatus.LOCAL_PENDING, Type.BtcSending));
    repository.saveDelegation(
      CARD,
      sent(`${name}Out`, StakingStatus.LOCAL_UNSTAKE_PENDING, Type.LbtcUnstaking),
    );
  }

  const source = new DelegationLombardDataSource({
    getFees: async () => ({ mintingFee: '0.001' }),
    getExchangeRatio: async () => ({ BTCTokenRatio: '1', tokenBTCRatio: '1' }),
    getDepositsByAddress: async () => [{ txHash: 'overIn', amount: '10000000', isClaimed: true }],
    getUnstakesByAddress: async () => [
      { txHash: 'overOut', fromAddress: OWNER, toAddress: 'bc1', amount: '10000000', isPaid: true },
    ],
    getNetworkFeeSignature: async () => ({}),
    getLbtcContractAddress: () => '0xCd',
  } as unknown as LombardClient);
  const [output] = await source.fetchDelegationList({
    delegationRequests: [{ coinType: CoinType.BTC86, addresses: [OWNER] }],
    posCoinList: [],
  });
  expect(output?.delegations?.[0]?.extra?.lbtcAmount).toBe('0.099');
  repository.refreshDelegationsByFilter(filter, output?.delegations ?? []);

  const rows = repository.queryDelegationsByFilter(filter);
  const waiting = rows.filter(({ status }) => status === StakingStatus.LOCAL_EXPIRED).map(({ id }) => id);
  expect(waiting.sort()).toEqual(['lostIn', 'lostOut']);
  expect(rows.filter(({ excludeFromStakedTotal }) => !excludeFromStakedTotal)).toEqual([]);
});

test('what was fetched or burnt here counts once, however late the partner notices', async () => {
  const repository = getDelegationRepository();
  const filter = { cardId: CARD, coinTypes: [CoinType.BTC86], addresses: [OWNER] };
  const source = new DelegationLombardDataSource({
    getFees: async () => ({ mintingFee: '0' }),
    getExchangeRatio: async () => ({ BTCTokenRatio: '1', tokenBTCRatio: '1' }),
    getDepositsByAddress: async () => [{ txHash: 'in', amount: '10000000', isClaimed: false }],
    getUnstakesByAddress: async () => [],
    getNetworkFeeSignature: async () => ({}),
    getLbtcContractAddress: () => '0xCd',
  } as unknown as LombardClient);
  const refresh = async () => {
    const [output] = await source.fetchDelegationList({
      delegationRequests: [{ coinType: CoinType.BTC86, addresses: [OWNER] }],
      posCoinList: [],
    });
    repository.refreshDelegationsByFilter(filter, output?.delegations ?? []);
    return sumStaked(repository.queryDelegationsByFilter(filter));
  };
  repository.refreshDelegationsByFilter(filter, []);
  for (const { id } of repository.queryDelegationsByFilter(filter))
    repository.deleteDelegation(CARD, id ?? '');

  expect(await refresh()).toBe('0.1');
  const [deposit] = repository.queryDelegationsByFilter(filter);
  if (!deposit) throw new Error('no deposit');
  repository.saveDelegation(CARD, { ...deposit, extra: { ...deposit.extra, lbtcBeforeClaim: '0' } });
  expect(await refresh()).toBe('0.1');
  lbtc = 10_000_000n;
  expect(await refresh()).toBe('0.1');

  repository.saveDelegation(CARD, {
    ...deposit,
    id: 'out',
    amount: '0.04',
    status: StakingStatus.LOCAL_UNSTAKE_PENDING,
    payloadType: Type.LbtcUnstaking,
    payload: undefined,
    excludeFromStakedTotal: true,
    extra: { lbtcBefore: '0.1', isOwed: true },
  });
  expect(await refresh()).toBe('0.1');
  for (lbtc of [6_000_000n, 0n]) await refresh();
  // All the rest was sent to somebody else.
  expect(await refresh()).toBe('0.04');
});

test('a partner who suddenly knows nobody takes no deposit off the list', async () => {
  const repository = getDelegationRepository();
  const filter = { cardId: CARD, coinTypes: [CoinType.BTC86], addresses: [OWNER] };
  const ask = () =>
    new DelegationLombardDataSource({
      getFees: async () => ({ mintingFee: '0' }),
      getExchangeRatio: async () => ({ BTCTokenRatio: '1', tokenBTCRatio: '1' }),
      getDepositsByAddress: async () => undefined,
      getUnstakesByAddress: async () => undefined,
      getNetworkFeeSignature: async () => ({}),
      getLbtcContractAddress: () => '0xCd',
    } as unknown as LombardClient).fetchDelegationList({
      delegationRequests: [{ coinType: CoinType.BTC86, addresses: [OWNER] }],
      posCoinList: [],
    });
  lbtc = 0n;
  repository.refreshDelegationsByFilter(filter, []);
  expect(await ask()).toMatchObject([{ delegations: [] }]);
  repository.saveDelegation(CARD, {
    ...startLombardRow({ getLbtcContractAddress: () => '0xCd' } as LombardClient, OWNER),
    id: 'deposit',
    amount: '0.1',
    status: StakingStatus.UNCONFIRMED,
    payloadType: Type.Deposit,
  });
  expect(await ask()).toEqual([{ coinType: CoinType.BTC86 }]);
});

test('a wrong rate makes nobody rich or poor', async () => {
  for (const BTCTokenRatio of ['1000', '0']) {
    const get = async () => ({ LBTC: { BTCTokenRatio, tokenBTCRatio: '0.998' } });
    const client = new LombardClient({ get } as unknown as AxiosFetcher, getAPICache());
    await expect(client.getExchangeRatio()).rejects.toThrow('No result');
  }
});
