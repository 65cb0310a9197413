/*
 * Tests the banners from the stored data to the tracked event, with the real store, navigation
 * container and translations. Some tests render a container and press what a user would press,
 * while others call isWithinReach or the navigator directly with hand-made wallets. The store is
 * shared by all tests in here, so each one that depends on the card or a feature flag sets it
 * first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';
import { Provider } from 'react-redux';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { IsGuestContext } from '@/features/guest/guestContext';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { Config } from '@/platform/config/config';
import { prepareDatabase } from '@/platform/database';
import { BannerType } from '@/services/banners/banner';
import { getBannerService } from '@/services/banners/bannerService';
import { getEventTracker } from '@/services/tracking/trackers';
import { canHold as canHoldOn } from '@/services/wallets/canHold';
import { currentCardActions } from '@/state/currentCard';
import type { Banner } from '@/state/market';
import { marketActions } from '@/state/market';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { store } from '@/state/store';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { QDFlowType } from '@/utils/cardId';
import { BannerNavigator, isWithinReach } from './bannerNavigator';
import { PromotionBannerContainer } from './PromotionBannerContainer';
import { SwapPromotionContainer } from './SwapPromotionContainer';
import { useWalletAnnouncements } from './useWalletAnnouncements';
import { WalletBannerListView } from './WalletBannerListView';

beforeAll(prepareDatabase);
// Some tests replace the clock. Restoring it here also works after a failed test, so the next one
// doesn't inherit a frozen date.
afterEach(() => void vi.useRealTimers());

const Stack = createNativeStackNavigator();

/**
 * Guest state comes from a context value, so a test can switch it per render and watch the alert
 * callback without changing the store.
 */
const show = (screenOfHome: () => React.ReactNode, isGuest = false, showRecoveredAlert = vi.fn()) =>
  renderOnPhone(
    <Provider store={store}>
      <NavigationContainer>
        <IsGuestContext value={{ isGuest, showRecoveredAlert }}>
          <Stack.Navigator>
            <Stack.Screen name="WALLET" component={screenOfHome} />
          </Stack.Navigator>
        </IsGuestContext>
      </NavigationContainer>
    </Provider>,
  );

/**
 * The period is wide enough to include both the real and the faked dates. The title equals the
 * name, so a test can find a banner and its close button by the same word.
 */
const announce = (name: string, serviceType: string): Banner => ({
  name,
  title: name,
  serviceType,
  url: `https://example.com/${name}`,
  startTime: '2020-01-01T00:00:00Z',
  endTime: '2999-01-01T00:00:00Z',
  displayWeight: 1,
  hwSupported: true,
});

const Announcements = () => <WalletBannerListView {...useWalletAnnouncements()} />;

test('announcements appear at the next opening, lead only to services that this release knows, and stay closed', async () => {
  // This must not be an M card: the banners lack isQdmCompatible, so there a press would open the
  // loyalty page instead of the banner's own link.
  store.dispatch(currentCardActions.cardSwitched('QDU1'));
  // The second service type has no entry among the navigator's targets, so that banner is expected
  // to be stored but not shown.
  const results = [announce('Website', 'campaign_website'), announce('Lottery', 'lottery')];
  vi.spyOn(getBannerService(), 'getBannerAnnouncements').mockResolvedValue({ results, success: true });
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);

  const first = show(Announcements);
  // Both banners reach the store, since filtering happens on display. Even so, the mount that
  // loaded them shows none, and they only appear after mounting again.
  await waitFor(() => expect(store.getState().domain.market.announcements).toHaveLength(2));
  expect(screen.queryByText('Website')).toBeNull();
  first.unmount();

  const guest = vi.fn();
  const second = show(Announcements, true, guest);
  fireEvent.click(screen.getByText('Website'));
  // A guest's press calls the alert once and opens no link.
  expect([guest.mock.calls.length, openURL.mock.calls.length]).toEqual([1, 0]);
  second.unmount();

  show(Announcements);
  // Lets the request of this mount settle before checking what is visible.
  await act(async () => {});
  expect(screen.queryByText('Lottery')).toBeNull();
  fireEvent.click(screen.getByText('Website'));
  expect(openURL).toHaveBeenCalledWith('https://example.com/Website');
  fireEvent.click(screen.getByRole('button', { name: 'Close, Website' }));
  expect(screen.queryByText('Website')).toBeNull();
  // Loading the same announcements again simulates a later reply. The closed one has to stay
  // hidden although it is back in the list.
  act(() => void store.dispatch(marketActions.announcementsLoaded(results as never)));
  expect(screen.queryByText('Website')).toBeNull();
});

// The end of the period is exclusive: at 23:59:59 the offer is already gone, one second earlier it
// still shows. The middle row falls within the period but has a card outside the promotion's flow
// types.
test.each([
  ['QDM1', '2026-05-31T23:59:59Z', false],
  ['QDU1', '2026-05-01T00:00:00Z', false],
  ['QDM1', '2026-05-31T23:59:58Z', true],
])('card %s at %s is offered another card: %s', (cardId, now, isOffered) => {
  // Only Date is replaced, so timers keep running as usual.
  vi.useFakeTimers({ now: Date.parse(now), toFake: ['Date'] });
  const featureKey = FeatureKey.FeaturesOnForPromotionBanner;
  store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value: true }));
  store.dispatch(currentCardActions.cardSwitched(cardId));
  show(PromotionBannerContainer);
  expect(screen.queryByText('See the offer') !== null).toBe(isOffered);
  if (!isOffered) return;
  fireEvent.click(screen.getByRole('button', { name: /^Close, / }));
  expect(screen.queryByText('See the offer')).toBeNull();
});

test('the swap banner can be collapsed, and opens the swap page', () => {
  // The fixed date keeps the promotion's visibility independent of the day on which the test runs.
  vi.useFakeTimers({ now: Date.parse('2025-07-15T00:00:00Z'), toFake: ['Date', 'setTimeout'] });
  for (const featureKey of [FeatureKey.FeaturesOnForPromotionBanner, FeatureKey.FeaturesOnAfterAppReview])
    store.dispatch(remoteConfigActions.featureFlagUpdated({ featureKey, value: true }));
  // Cleared before rendering, so the count below covers this test alone: rendering and one press
  // together must track exactly one event.
  const track = vi.spyOn(getEventTracker(), 'track').mockClear();
  show(SwapPromotionContainer);
  fireEvent.click(screen.getByText('See the offer'));
  expect(track).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByRole('button', { name: /^Close, / }));
  expect(screen.queryByText('See the offer')).toBeNull();
  fireEvent.click(screen.getByText('More'));
  // getByText throws if the text is missing, so this line is itself the assertion that the card
  // has expanded again.
  screen.getByText('See the offer');
});

test('a banner for a coin is shown where the wallet can hold and stake it, and never before the release knows it', () => {
  // isQdmCompatible is needed because the wallet below is an M card. Without it the banner would
  // count as replaced and pass before its coin is checked.
  const stake = { ...announce('Stake', 'staking'), isQdmCompatible: true };
  const staked = [CoinType.ETH];
  const canHold = (coinType: string) => coinType !== CoinType.DOT;
  const isShown = (coinType: string, banner: Banner = stake) =>
    isWithinReach({ ...banner, routeParams: { coinType } }, { isOnMCard: true, canHold, staked });
  // ETH can be held and staked. DOT fails canHold, and ATOM can be held but isn't in the staked
  // list. The last two pass the stubbed canHold, so it is the coin lookup that rejects them.
  expect([CoinType.ETH, CoinType.DOT, CoinType.ATOM, 'NEW', 'ETH:0xnew'].map(one => isShown(one))).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
  // Adding a coin is exempt from the replacement on M cards, and the staked list matters to
  // staking banners only, so ATOM is accepted here.
  expect(isShown(CoinType.ATOM, announce('Add', 'add_coin_token'))).toBe(true);
  const perpetuals = { ...announce('Trade', 'perpetual_contract'), isQdmCompatible: true };
  // This banner names no coin, so the chains of the service decide. The real canHold is used: it
  // accepts none of them for the first flow and at least one for the second.
  const isOffered = (flow: QDFlowType) =>
    isWithinReach(perpetuals, { isOnMCard: true, canHold: coinType => canHoldOn(coinType, flow), staked });
  expect([QDFlowType.QDMFlow, QDFlowType.QDUFlow].map(isOffered)).toEqual([false, true]);
  // On an M card, it leads to a page about newer cards.
  expect(isShown(CoinType.DOT, announce('Stake', 'staking'))).toBe(true);
});

// An undefined URL stands for no event: when the target returns no page, the navigator leaves
// without tracking.
test.each([
  ['perpetual_contract', 'QDU1', Config.getOrderlyDappUrl()],
  ['perpetual_contract', 'QDM1', 'https://quendalion.example/loyalty'],
  // The software wallet doesn't support this, and says so.
  ['bridge', 'SW1', undefined],
])('%s on %s is tracked with the page that it leads to', (serviceType, cardId, url) => {
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const track = vi.spyOn(getEventTracker(), 'track').mockClear();
  const navigation = { navigate: vi.fn(), dispatch: vi.fn() } as unknown as RootNavigationProp;
  // With the banner's own URL removed, the tracked one can only come from the target or from the
  // loyalty page.
  const banner = { ...announce('Offer', serviceType), url: undefined };
  BannerNavigator.navigate({ bannerType: BannerType.WALLET_ANNOUNCEMENT, banner, navigation });
  const pages = track.mock.calls.map(([{ properties }]) => properties?.to_page);
  // Comparing the whole list also proves that a press is tracked once, not merely that a matching
  // event exists.
  expect(pages).toEqual(url ? [expect.objectContaining({ url })] : []);
});
