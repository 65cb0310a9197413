/*
 * Checks which notices are queued at a start and which of them appear on a visit to the home
 * screen. The start is played by rendering the hook that fills the queue, a visit by mounting the
 * containers behind HomeArrival, which notes whether they may cover the screen. Store, database
 * and key-value storage are shared by the tests, so each one sets the values that it depends on,
 * and the queue is emptied after it. A new visit needs an unmount and a new mount, as a notice
 * asks for its turn only when it mounts or becomes allowed.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { getCardRepository } from '@/database/cards/cardRepository';
import { prepareDatabase } from '@/platform/database';
import { getMmkv } from '@/platform/keyValueStore';
import { currentCardActions } from '@/state/currentCard';
import { featureVersionActions, selectFeatureVersion } from '@/state/featureVersion';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { routeActions } from '@/state/route';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { PendingWalletModalId, selectPendingWalletModalIds, walletActions } from '@/state/wallet';
import { notePress } from '@/ui/gestures/lastPress';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { RouteName } from '@/utils/routeName.table';
import { CHECK_UPDATE_APK_STORAGE_KEY } from './appUpdate';
import { HAS_SEEN_BANNER_BtcStake } from './btcStakeCampaign';
import { CampaignBannerContainer as Campaign } from './CampaignBannerContainer';
import { HomeArrival } from './homeArrival';
import { PrivacyPolicyConsentModalContainer } from './PrivacyPolicyConsentModalContainer';
import { ReleaseNoteModalContainer } from './ReleaseNoteModalContainer';
import {
  PRIVACY_POLICY_VERSION_KEY,
  useRefreshPendingWalletModalsEffect,
} from './useRefreshPendingWalletModalsEffect';

const { dispatch, getState } = store;
const queue = () => selectPendingWalletModalIds(getState());
const { PrivacyPolicyConsentModal, ReleaseNoteModal, CampaignBannerContainer, AndroidApkUpdateAlert } =
  PendingWalletModalId;

beforeAll(async () => {
  await prepareDatabase();
  // The later tests use this card without creating it again; they only change whether it has a
  // wallet.
  getCardRepository().create('SW1');
  dispatch(currentCardActions.cardSwitched('SW1'));
});

afterEach(() => {
  // The queue is read once, before the first removal, so the loop walks the old list while the
  // store gets shorter ones.
  for (const id of queue()) dispatch(walletActions.pendingWalletModalIdRemoved(id));
});

// The columns after the name are: has a wallet, agreed policy version, seen feature version,
// expected queue. With 1 agreed and 2 current, the policy is due; with 91 seen and 92 current, the
// release notes are. A guest is never asked about the policy, even with 0 agreed.
test.each([
  ['a guest after an update', false, 0, '91', [ReleaseNoteModal]],
  ['a guest who knows this version', false, 0, '92', []],
  ['somebody who agreed to an older policy', true, 1, '92', [PrivacyPolicyConsentModal]],
  ['somebody who agreed', true, 2, '92', []],
  ['somebody who has seen nothing', true, 0, '', [PrivacyPolicyConsentModal, ReleaseNoteModal]],
])('what is shown first to %s', (_, hasWallet, agreedTo, seenVersion, due) => {
  getCardRepository().markAsOnboarded('SW1', hasWallet);
  getMmkv().set(PRIVACY_POLICY_VERSION_KEY, agreedTo);
  dispatch(featureVersionActions.featureVersionChange(seenVersion));
  // A leftover of an earlier start. No expected queue contains it, because the hook takes out what
  // isn't due before it adds anything.
  dispatch(walletActions.pendingWalletModalIdsAdded([CampaignBannerContainer]));

  renderHook(useRefreshPendingWalletModalsEffect, { wrapper: WithStore });
  expect(queue()).toEqual(due);
  // The version is stored when the notes are queued, not when they are read, so the next start
  // doesn't queue them again.
  expect(selectFeatureVersion(getState())).toBe('92');
});

// The notice is already in the queue here, so this is about keeping or dropping it. The hook's own
// search for an update is asynchronous and isn't awaited.
test.each([
  ['99.0.0', true],
  ['0.0.1', false],
])('an update to %s that nobody has seen is offered at the next start: %s', (offered, isDue) => {
  getMmkv().set(CHECK_UPDATE_APK_STORAGE_KEY, offered);
  dispatch(walletActions.pendingWalletModalIdsAdded([AndroidApkUpdateAlert]));
  renderHook(useRefreshPendingWalletModalsEffect, { wrapper: WithStore });
  expect(queue().includes(AndroidApkUpdateAlert)).toBe(isDue);
});

// A card of type M gets no banner even in the middle of the campaign. The last time, 15:59:59 UTC,
// is 23:59:59 at +08:00, the very end of the window, and already counts as outside.
test.each([
  ['SW1', '2025-12-24T00:00:00Z', true],
  ['QDM1', '2025-12-24T00:00:00Z', false],
  ['SW1', '2026-01-31T15:59:59Z', false],
])('%s at %s: the notice about Bitcoin staking is shown: %s, and only once', async (cardId, now, isDue) => {
  // Only the date is replaced. The timers stay real, because findByRole and waitFor need them to
  // try again.
  vi.useFakeTimers({ now: Date.parse(now), toFake: ['Date'] });
  // Registered at once, so that the real clock also comes back after the early return or a failed
  // expectation.
  onTestFinished(() => void vi.useRealTimers());
  if (cardId !== 'SW1') getCardRepository().create(cardId);
  getCardRepository().markAsOnboarded(cardId, true);
  dispatch(currentCardActions.cardSwitched(cardId));
  // An earlier case may have stored that the banner was seen, which would keep it out of the
  // queue.
  getMmkv().remove(HAS_SEEN_BANNER_BtcStake);
  // The privacy policy comes first.
  getMmkv().set(PRIVACY_POLICY_VERSION_KEY, 2);
  // Campaign banners and release notes are held back while this feature is off.
  dispatch(
    remoteConfigActions.featureFlagUpdated({ featureKey: FeatureKey.FeaturesOnAfterAppReview, value: true }),
  );
  const start = () => renderHook(useRefreshPendingWalletModalsEffect, { wrapper: WithStore });
  start();
  expect(queue().includes(CampaignBannerContainer)).toBe(isDue);
  if (!isDue) return;
  renderOnPhone(
    <WithStore>
      <HomeArrival />
      <Campaign />
    </WithStore>,
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Close' }));
  await waitFor(() => expect(queue()).not.toContain(CampaignBannerContainer));
  // A second start within the campaign, with the same card and flags. The banner stays away only
  // if closing it has stored that it was seen; removing it from the queue alone wouldn't be
  // enough.
  start();
  expect(queue()).not.toContain(CampaignBannerContainer);
});

/**
 * HomeArrival has to stand first: React runs the effects of siblings in their order, and the
 * containers ask mayCoverHome in theirs, after the arrival was noted.
 */
function arriveAtWalletPage() {
  return renderOnPhone(
    <WithStore>
      <HomeArrival />
      <PrivacyPolicyConsentModalContainer />
      <ReleaseNoteModalContainer />
    </WithStore>,
  );
}

test('each visit shows one notice, and release notes only once they are allowed', async () => {
  const allow = (value: boolean) =>
    dispatch(
      remoteConfigActions.featureFlagUpdated({ featureKey: FeatureKey.FeaturesOnAfterAppReview, value }),
    );
  allow(false);
  // The release notes are added first, yet the policy is shown first. A notice opens only from the
  // front of the queue, so the order of adding must not decide.
  dispatch(walletActions.pendingWalletModalIdsAdded([ReleaseNoteModal, PrivacyPolicyConsentModal]));
  const first = arriveAtWalletPage();
  fireEvent.click(await screen.findByRole('button', { name: 'Agree' }));
  expect(queue()).toEqual([ReleaseNoteModal]);
  expect(getMmkv().getNumber(PRIVACY_POLICY_VERSION_KEY)).toBe(2);
  // The release notes are now in front, but their effect doesn't run again just because the queue
  // moved. They need a new mount.
  first.unmount();

  arriveAtWalletPage();
  expect(screen.queryByRole('dialog')).toBeNull();
  // Permission is one of the effect's dependencies, so the notes open within the same visit,
  // provided that no press was noted since the arrival.
  act(() => void allow(true));
  fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  expect(queue()).toEqual([]);
});

test('only who has cards that may have no phrase reads about them', async () => {
  const allowed = { featureKey: FeatureKey.FeaturesOnAfterAppReview, value: true };
  dispatch(remoteConfigActions.featureFlagUpdated(allowed));
  dispatch(walletActions.pendingWalletModalIdsAdded([ReleaseNoteModal]));
  getCardRepository().markAsOnboarded('SW1', true);
  const read = async (card: string) => {
    // Takes the wallet from all cards but SW1. Those of earlier tests, such as QDM1, or of the
    // previous read could otherwise change the text.
    for (const { cardId } of getCardRepository().findAllOnboarded())
      getCardRepository().markAsOnboarded(cardId, cardId === 'SW1');
    getCardRepository().create(card);
    getCardRepository().markAsOnboarded(card, true);
    const { unmount } = arriveAtWalletPage();
    const notes = (await screen.findByRole('dialog')).textContent;
    // The dialog is left without confirming it, so the notes stay in the queue and the next read
    // finds them again.
    unmount();
    return notes;
  };
  const withPhrase = await read('QDU1');
  // The s flag lets the dot match line breaks too, as the paragraphs may be separated by them.
  expect(withPhrase).toMatch(/recovery phrase.*lock the app/s);
  expect(withPhrase).not.toMatch(/card/);
  expect(await read('QDR1')).toMatch(
    /recovery phrase.*only a card and the card password bring your coins back.*lock the app/s,
  );
});

test('a notice that becomes due late waits for the next visit from another tab, not from a page', async () => {
  const allow = (value: boolean) =>
    dispatch(
      remoteConfigActions.featureFlagUpdated({ featureKey: FeatureKey.FeaturesOnAfterAppReview, value }),
    );
  allow(false);
  dispatch(walletActions.pendingWalletModalIdsAdded([ReleaseNoteModal]));
  const first = arriveAtWalletPage();
  await new Promise(resolve => setTimeout(resolve, 2));
  // There is no previous route yet, so the limit for presses is 0, and any noted press is later
  // than that. The notes become allowed afterwards and must stay closed.
  notePress();
  act(() => void allow(true));
  expect(screen.queryByRole('dialog')).toBeNull();
  first.unmount();
  // The route has to change before the page mounts, because HomeArrival reads the previous route
  // only at its mount.
  const comeFrom = (routeName: RouteName) => {
    dispatch(
      routeActions.routeChanged({
        currentRoute: { routeName: RouteName.WALLET },
        previousRoute: { routeName },
      }),
    );
    return arriveAtWalletPage();
  };
  // SEND is no home tab, so the limit becomes negative infinity, and no time of a press can be at
  // or below it.
  const afterPayment = comeFrom(RouteName.SEND);
  expect(screen.queryByRole('dialog')).toBeNull();
  afterPayment.unmount();
  // MARKET is a home tab, so the limit becomes the present moment. The press noted above is older
  // and no longer counts.
  comeFrom(RouteName.MARKET);
  await screen.findByRole('dialog');
});
