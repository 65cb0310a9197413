/*
 * Runs WalletService against real repositories on a test database, and checks the address limits
 * that come from remote configuration. Tests store wallets, prices and custom networks through the
 * repositories, then read them back through the service, which joins them with the coin
 * configuration. The custom networks reach that configuration through provideCustomEvms, so the
 * setup has to call it with the repository of the same database that the test writes to.
 */
import { beforeEach, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { CardRepository } from '@/database/cards/cardRepository';
import { AssetTag, UsdRateStatus } from '@/database/prices/coinPrice';
import { CoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { createTestRealm, newTestWallet } from '@/database/testing';
import { CustomNetworkRepository } from '@/database/wallets/customNetworkRepository';
import { WalletRepository } from '@/database/wallets/walletRepository';
import { getCoinConfigRepo, provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { CustomEvmService } from '@/services/coins/customEvmService';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { getStore } from '@/state/store';
import {
  canAddMoreEnabledAddresses,
  getAddressEnabledLimit,
  getRecoveringAddressesMaxNumWithEnabledLimit,
} from './addressLimits';
import { WalletService } from './walletService';

const { ETH, ETH_USDT, BTC86, XRP } = CoinType;
const CARD = 'QDU1';
const OWN = 'CustomEvm=5001';
/**
 * A token that the coin configuration doesn't know, so its wallet has to keep the stored name,
 * symbol and explorer.
 */
const USER_TOKEN = 'C2:0x00000000000000000000000000000000000000aa';

let wallets: WalletRepository;
let cards: CardRepository;
let prices: CoinPriceRepository;
let networks: CustomNetworkRepository;
let service: WalletService;

// Each test gets its own database, and repositories that all share it. A network saved through one
// of them is thus visible to the service.
beforeEach(async () => {
  const realm = await createTestRealm();
  wallets = new WalletRepository(realm);
  cards = new CardRepository(realm);
  prices = new CoinPriceRepository(realm);
  networks = new CustomNetworkRepository(realm);
  provideCustomEvms(new CustomEvmService({ customNetworkRepo: networks }));
  service = new WalletService({
    walletRepo: wallets,
    coinPriceRepo: prices,
    cardRepo: cards,
    getCoinConfigRepo,
  });
});

/**
 * The stored names are deliberately outdated, so a test can tell whether a value came from the
 * database or from the coin configuration. The last argument of createAddressEntity hides the
 * address, here the one with index 1.
 */
const store = (cardId: string, coinTypes: string[]) =>
  wallets.createWallets(
    cardId,
    coinTypes.map(coinType =>
      newTestWallet(coinType, [], {
        coinName: 'stored',
        symbol: 'OLD',
        decimals: 6,
        explorerUrl: 'https://stored.example/',
        addresses: [0, 1].map(index =>
          AddressEntityFactory.createAddressEntity(coinType, index, `address ${index}`, '0', index === 1),
        ),
      }),
    ),
  );

test('a wallet has its price, and its coin’s current name', () => {
  store(CARD, [ETH_USDT, USER_TOKEN, OWN, XRP]);
  networks.createOrUpdate({
    chainId: 'eip155:5001',
    name: 'Five',
    symbol: 'V',
    rpcUrl: 'https://node.example',
    explorerUrl: null,
  });
  const price = { usdRateStatus: UsdRateStatus.HaveData, priceChangeIn24Hours: '2', assetTags: ['STOCK'] };
  // The upper-case coin type must still match its wallet. XRP has a price record with an empty
  // rate, which has to read as a rate of 0 and as not supported, although the record says
  // HaveData.
  prices.createOrUpdateCoinPrices([
    { ...price, coinType: ETH_USDT.toUpperCase(), exchangeRate: '1.01' },
    { ...price, coinType: XRP, exchangeRate: '' },
  ]);
  // Results come in the order in which the wallets were stored. USER_TOKEN and OWN have no price
  // record and get a rate of 0; the null explorer of OWN's network becomes an empty string.
  expect(service.queryWalletsByFilter({ cardId: CARD })).toMatchObject([
    {
      symbol: 'USDT',
      decimals: 6,
      explorerUrl: expect.stringContaining('/tx/'),
      usdRate: '1.01',
      usdRateStatus: UsdRateStatus.HaveData,
    },
    {
      coinName: 'stored',
      symbol: 'OLD',
      explorerUrl: 'https://stored.example/',
      usdRate: '0',
    },
    { coinName: 'Five', symbol: 'V', explorerUrl: '', usdRate: '0' },
    {
      usdRate: '0',
      usdRateStatus: UsdRateStatus.NotSupported,
      priceChange24h: '2',
      assetTags: [AssetTag.Stock],
    },
  ]);
  expect(service.findOneByFilter({ cardId: CARD, coinType: ETH_USDT })?.usdRate).toBe('1.01');
  // The coin of a removed network is hidden.
  networks.delete(['eip155:5001']);
  expect(service.queryWalletsByFilter({ cardId: CARD }).map(({ coinType }) => coinType)).toEqual([
    ETH_USDT,
    USER_TOKEN,
    XRP,
  ]);
});

test('the notification service learns of main coins and visible addresses of cards in use', () => {
  // SW1 has wallets but isn't onboarded, and QDU2 has neither, so both must be absent from the
  // result. Of CARD's wallets, ETH_USDT drops out as a token and OWN as a custom network, and the
  // hidden address 1 is left out.
  for (const cardId of [CARD, 'SW1', 'QDU2']) cards.create(cardId);
  for (const cardId of [CARD, 'SW1']) store(cardId, [ETH, ETH_USDT, OWN]);
  cards.markAsOnboarded(CARD, true);
  expect(service.findRegisterableWallets()).toEqual([
    { cardId: CARD, wallets: [{ coinType: ETH, addresses: ['address 0'] }] },
  ]);
});

// Columns are the remote value, the coin, the limit of visible addresses and the number to
// recover. A token uses the limit of its main coin: ETH_USDT gets ETH's 10. A missing entry, a
// string, zero or a fraction gives 30. Recovery stops at 50 even if 60 are allowed, and at 5 on a
// custom network.
test.each([
  [{ [ETH]: 10 }, ETH_USDT, 10, 10],
  [{ [ETH]: 10 }, BTC86, 30, 30],
  [{ [ETH]: '10' }, ETH, 30, 30],
  [{ [ETH]: 0 }, ETH, 30, 30],
  [{ [ETH]: 2.5 }, ETH, 30, 30],
  [{ [OWN]: 60 }, `${OWN}:0x1`, 60, 5],
  [{ [ETH]: 60 }, ETH, 60, 50],
  [undefined, ETH, 30, 30],
])(
  'with the remote limits %j, %s shows %i addresses and recovers %i',
  (value, coinType, shown, recovered) => {
    const featureKey = FeatureKey.AddressEnabledLimitPerChain;
    getStore().dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value }));
    expect(getAddressEnabledLimit(coinType)).toBe(shown);
    expect(getRecoveringAddressesMaxNumWithEnabledLimit(coinType)).toBe(recovered);
    // One address is hidden and doesn't count: with a limit of 30, 29 are visible and one more
    // fits. The doubled list has 58 visible ones, which is over the limit.
    const addresses = Array.from({ length: shown }, (_, index) =>
      AddressEntityFactory.createAddressEntity(coinType, index, 'x', '0', index === 0),
    );
    expect(canAddMoreEnabledAddresses(addresses, coinType)).toBe(true);
    expect(canAddMoreEnabledAddresses([...addresses, ...addresses], coinType)).toBe(false);
  },
);
