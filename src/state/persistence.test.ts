import { beforeEach, describe, expect, test, vi } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';
import { stubLocalStorage } from '../../tools/testing/localStorage';

stubLocalStorage();

/** What the persistence layer writes: every field as a text of its own. */
function store(key: string, record: object, version?: number) {
  const fields = version === undefined ? record : { ...record, _persist: { version, rehydrated: true } };
  const texts = Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]);
  getMmkv().set(`persist:${key}`, JSON.stringify(Object.fromEntries(texts)));
}

/** A start of the application: a new store that restores what the last one left. */
async function restart() {
  vi.resetModules();
  const persistence = await import('./persistence');
  persistence.initCoinFacts({
    getSymbolByCoinType: () => 'POL',
    getTokenItemFromMap: () => ({ name: 'Tether', symbol: 'USDT' }),
    createStellarAddressLabel: index => (index ? 'SLIP0010' : 'BIP44'),
  });
  const module = await import('./store');
  await module.initPersistor();
  return module;
}

const clearStorage = () => {
  for (const key of getMmkv().getAllKeys()) getMmkv().remove(key);
};

describe('a record of an older version', () => {
  beforeEach(clearStorage);

  const arbitrumToken = 'ARETH:0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9';
  const stellarAddresses = [
    { index: 0, label: '1' },
    { index: 1, label: '2' },
  ];

  test.each<[string, string, object, number | undefined, object]>([
    [
      'wallets without a version run every step',
      'wallet',
      { wallets: [{ coinType: 'MATIC', symbol: 'MATIC' }] },
      undefined,
      { wallets: [{ coinType: 'MATIC', symbol: 'POL' }] },
    ],
    [
      'wallets of version 2 skip the first steps',
      'wallet',
      {
        wallets: [
          { coinType: 'MATIC', symbol: 'MATIC' },
          { coinType: arbitrumToken, symbol: 'old' },
        ],
      },
      2,
      {
        wallets: [
          { coinType: 'MATIC', symbol: 'MATIC' },
          { coinType: arbitrumToken, symbol: 'USDT', coinName: 'Tether' },
        ],
      },
    ],
    [
      'pictures that are numbers go',
      'wallet',
      { IconUrls: { a: '7', b: '42', c: 7, d: '', e: '123', f: 'https://x' } },
      1,
      { IconUrls: { e: '123', f: 'https://x' } },
    ],
    [
      'Stellar addresses get their labels',
      'wallet',
      { wallets: [{ coinType: '94', addresses: stellarAddresses }] },
      3,
      {
        wallets: [
          {
            coinType: '94',
            addresses: [
              { index: 0, label: 'BIP44' },
              { index: 1, label: 'SLIP0010' },
            ],
          },
        ],
      },
    ],
    [
      'a wallet record of today is taken as it is',
      'wallet',
      { wallets: [{ coinType: '90', coinName: 'XRP' }] },
      5,
      { wallets: [{ coinType: '90', coinName: 'XRP' }] },
    ],
    [
      'history gets its filters',
      'history',
      { historyEntities: [{ txId: '1' }] },
      0,
      { historyEntities: [{ txId: '1' }], filterOptions: {} },
    ],
    [
      'browser tabs become one list',
      'browser',
      { browsers: { Hardware: [{ id: 'h' }], Software: [{ id: 's' }] } },
      0,
      { browsers: [{ id: 's' }, { id: 'h' }] },
    ],
    ['NFTs load anew', 'nft', { nftMap: { a: 1 } }, 0, { nftMap: {} }],
    [
      'notifications keep what was read',
      'notification',
      { readNotificationIds: ['1'], lastViewedNotificationIdByWallet: { Uvo: '2', M: '3' }, x: 1 },
      0,
      {
        notify: {
          notifications: {},
          readNotificationIds: ['1'],
          lastViewedNotificationIds: ['2', '3'],
          hasMore: false,
        },
      },
    ],
    [
      'staking offers carry their coin',
      'staking',
      { stakingInfoMap: { '3C': { apy: 3 } }, userDelegationsMap: {} },
      0,
      { stakingInfoMap: { '3C': { apy: 3, coinType: '3C' } } },
    ],
  ])('%s', async (_, key, record, version, expected) => {
    store(key, record, version);
    const { store: started } = await restart();
    const domain = started.getState().domain as unknown as Record<string, object>;
    expect(domain[key]).toMatchObject(expected);
  });
});

test('a restart keeps what belongs to the user, and nothing that would open the lock or tell a secret', async () => {
  clearStorage();
  const first = await restart();
  const { currentCardActions } = await import('./currentCard');
  const { ScreenLockType, settingActions } = await import('./setting');
  const { routeActions, recordableParams } = await import('./route');
  const { dispatch } = first.store;
  dispatch(currentCardActions.cardSwitched('QDU1'));
  dispatch(currentCardActions.connectingCardChanged('QDR2'));
  dispatch(settingActions.screenLockTypeChange(ScreenLockType.EnterPassword));
  const params = recordableParams({ password: 'secret-word', coinType: '3C', onRead: () => {} });
  expect(params).toEqual({ coinType: '3C' });
  dispatch(routeActions.routeNavigated({ routeName: 'SEND', params }));
  await first.getPersistor().flush();

  const { store: second } = await restart();
  const { currentCard, setting, route } = second.getState().domain;
  expect(currentCard).toMatchObject({ cardId: 'QDU1' });
  expect(currentCard.connectingCardId).toBeUndefined();
  expect(setting).toMatchObject({ screenLockType: 'EnterPassword', hasAuthenticated: false });
  expect(route).toEqual({});
});

test('a restore that takes too long is a failure, and overwrites nothing', async () => {
  clearStorage();
  store('currentCard', { cardId: 'QDU1' }, -1);
  vi.resetModules();
  const { mmkvStorage } = await import('./persistence');
  vi.spyOn(mmkvStorage, 'getItem').mockReturnValue(new Promise(() => {}));
  const { initPersistor, store: started } = await import('./store');
  await expect(initPersistor(10)).rejects.toThrow('10 ms');
  started.dispatch({ type: 'currentCard/cardSwitched', payload: 'QDU2' });
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getMmkv().getString('persist:currentCard')).toContain('QDU1');
  vi.restoreAllMocks();
});
