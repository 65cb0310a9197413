/*
 * Checks which users see a banner, and what the banner services make of the backend's answers. The
 * first group needs no backend: it stops the clock and changes a sample banner or its viewer. The
 * second sends requests to simulated services, which are started once and reset before each test.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { deviceFacts } from '@/platform/device';
import type { Banner } from '@/state/market';
import { CardType, WalletMode } from '@/utils/cardId';
import { getBannerService } from './bannerService';
import { type BannerFilterOptions, filterBanners } from './filterBanners';
import { getPromotionBannerService, initPromotionBannerService } from './promotionBannerService';

/**
 * Everybody may see this one, so a row below has to name only what hides it. The end is written
 * with an offset and equals midnight UTC on 1 February.
 */
const banner: Banner = {
  name: 'one',
  startTime: '2026-01-01T00:00:00Z',
  endTime: '2026-02-01T08:00:00+08:00',
  displayWeight: 1,
  hwSupported: true,
  swSupported: true,
  isQdmCompatible: true,
  isQdnCompatible: true,
};
const options: BannerFilterOptions = {
  isGuest: false,
  walletMode: WalletMode.Hardware,
  cardType: CardType.UVO,
};

describe('who sees a banner', () => {
  // The filter reads the current time, so the clock has to stand between the banner's start and
  // end. Otherwise each row would fail on time alone.
  beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-01-15') }));
  afterEach(() => void vi.useRealTimers());

  const isSeen = (changes: Partial<Banner> = {}, who: Partial<BannerFilterOptions> = {}) =>
    filterBanners([{ ...banner, ...changes }], { ...options, ...who }).length === 1;

  // Each row has a title, the expected result, changes to the banner and changes to the viewer. A
  // missing card must be written as undefined, or the default card would stay. The last row is
  // also a guest, which shows that the wallet mode is decided first.
  test.each<[string, boolean, Partial<Banner>, Partial<BannerFilterOptions>?]>([
    ['everybody', true, {}],
    ['nobody, when it is hidden', false, { isShow: false }],
    ['nobody, when its time can’t be read', false, { endTime: 'soon' }],
    ['nobody who has closed it', false, {}, { closedList: ['one'] }],
    [
      'a developer, whatever else holds',
      true,
      { isShow: false, endTime: '' },
      { isTestMode: true, isShowAll: true },
    ],
    ['a guest with any card', true, { isQdmCompatible: false }, { isGuest: true, cardType: CardType.M }],
    ['an M card', false, { isQdmCompatible: false }, { cardType: CardType.M }],
    ['no card at all counts as an M card', false, { isQdmCompatible: false }, { cardType: undefined }],
    ['a Ro card', false, { isQdnCompatible: undefined }, { cardType: CardType.RO }],
    [
      'the software wallet',
      false,
      { swSupported: false },
      { walletMode: WalletMode.Software, isGuest: true },
    ],
  ])('%s: %s', (_, seen, changes, who) => {
    expect(isSeen(changes, who)).toBe(seen);
  });

  // Both ends are exclusive: one millisecond after the start the banner is there, and at the exact
  // end it's gone.
  test.each([
    ['2026-01-01T00:00:00.000Z', false],
    ['2026-01-01T00:00:00.001Z', true],
    ['2026-01-31T23:59:59.999Z', true],
    ['2026-02-01T00:00:00.000Z', false],
  ])('at %s: %s', (now, seen) => {
    vi.setSystemTime(Date.parse(now));
    expect(isSeen()).toBe(seen);
  });

  // Numbers are compared, not text: 9 is below 10, so 2.9.5 is too old for 2.10.0. A missing third
  // number counts as 0.
  test.each([
    ['2.10.0', '2.9.5', false],
    ['2.10.0', '2.10', true],
    ['3.1', 'v3.1.0-beta', true],
    ['', '0.1', true],
  ])('from version %s on, in version %s: %s', (minAppVersion, appVersion, seen) => {
    vi.spyOn(deviceFacts, 'appVersion', 'get').mockReturnValue(appVersion);
    expect(isSeen({ minAppVersion })).toBe(seen);
    vi.restoreAllMocks();
  });
});

describe('the backend', () => {
  let services: Awaited<ReturnType<typeof startTestServices>>;
  beforeAll(async () => {
    services = await startTestServices();
  });
  beforeEach(() => services.reset());
  afterAll(() => services.close());

  test('returns its banners under one name each, the most important first', async () => {
    const { results, success } = await getBannerService().getBannerNews({ language: 'en' });
    expect(success).toBe(true);
    expect(results.map(({ name }) => name)).toEqual([
      'campaign-over',
      'swap',
      'perpetuals',
      'hardware-days',
      'staking-polkadot',
    ]);
    expect(results[4]?.routeParams).toEqual({ coinType: 'DOT' });
    // Sorting doesn't ask who may see a banner. The weightiest one is dropped only here, and the
    // others keep their order.
    expect(filterBanners(results, options).map(({ name }) => name)).toEqual(
      results.slice(1).map(({ name }) => name),
    );
  });

  test('fails without an exception, and there are no banners', async () => {
    await services.fail({ path: '/api', status: 500 });
    expect(await getBannerService().getBannerAnnouncements({ language: 'en' })).toEqual({
      results: [],
      success: false,
      message: 'Request failed with status code 500',
    });
  });

  test('the promotion banner of a card', async () => {
    // Has to come before the initialisation, since the service is shared by the whole module.
    expect(getPromotionBannerService).toThrow('PromotionBannerService is uninitialized.');
    initPromotionBannerService();
    expect(await getPromotionBannerService().getPromotionUrl('QDM1')).toBe('https://example.com/promotion');
    expect(await services.requests('/api/promo')).toMatchObject([{ query: 'cardId=QDM1' }]);
    await services.fail({ path: '/api/promo', status: 404 });
    await expect(getPromotionBannerService().getPromotionUrl('QDM1')).rejects.toThrow(/^$/);
  });
});
