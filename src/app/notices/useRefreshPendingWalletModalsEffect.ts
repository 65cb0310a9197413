/*
 * Decides at each start which notices wait for the wallet page. One mount effect works out what is
 * due from the key-value storage, the current card and the store, drops leftovers that no longer
 * are, and then adds the new ones. The offer of a newer package needs a request, so it joins the
 * queue later, on its own. Showing a notice and removing it once read happen elsewhere, through
 * the same queue in the store.
 */
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { Config } from '@/platform/config/config';
import { deviceFacts } from '@/platform/device';
import { getMmkv } from '@/platform/keyValueStore';
import { isTestSwitchOn } from '@/platform/keyValueStore/testSwitch';
import { useCardType } from '@/state/currentCard';
import { CURRENT_FEATURE_VERSION, featureVersionActions, selectFeatureVersion } from '@/state/featureVersion';
import { getStore } from '@/state/store';
import {
  PendingWalletModalId,
  selectPendingWalletModalIds,
  WALLET_MODALS_TESTING_MODE_KEY,
  walletActions,
} from '@/state/wallet';
import { isCampaignOnGoing } from '@/utils/campaign';
import { CardType } from '@/utils/cardId';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import {
  CHECK_UPDATE_APK_STORAGE_KEY,
  checkUpdate,
  isOfferedVersionNewer,
  loadAppVersionInfo,
} from './appUpdate';
import { BTC_STAKE_CAMPAIGN_TIME_INTERVAL, HAS_SEEN_BANNER_BtcStake } from './btcStakeCampaign';

export const PRIVACY_POLICY_VERSION_KEY = 'PRIVACY_POLICY_VERSION';
/**
 * Raising this number asks everybody again who agreed to a lower one: a stored 1 is below 2, a
 * stored 2 isn't.
 */
export const CURRENT_PRIVACY_POLICY_VERSION = 2;

export const getIsWalletModalsTestingMode = () => isTestSwitchOn(WALLET_MODALS_TESTING_MODE_KEY);

const queue = (ids: PendingWalletModalId[]) =>
  void getStore().dispatch(walletActions.pendingWalletModalIdsAdded(ids));

/** Fills the queue of notices for the wallet page at each start. */
export function useRefreshPendingWalletModalsEffect(): void {
  const isGuest = useIsGuestForWallet();
  const cardType = useCardType();
  useMountEffect(() => {
    const { dispatch, getState } = getStore();
    // Whoever has never agreed counts as version 0, which is below the current one.
    const agreedTo = getMmkv().getNumber(PRIVACY_POLICY_VERSION_KEY) ?? 0;
    const hasSeenCampaign = getMmkv().getBoolean(HAS_SEEN_BANNER_BtcStake) === true;
    // Release notes stay due until they are read: their version is stored as soon as they are
    // queued, so no later start would add them again. The record type demands an answer for each
    // new kind of notice.
    const isDue: Readonly<Record<PendingWalletModalId, boolean>> = {
      PrivacyPolicyConsentModal: !isGuest && agreedTo < CURRENT_PRIVACY_POLICY_VERSION,
      CampaignBannerContainer:
        isCampaignOnGoing(BTC_STAKE_CAMPAIGN_TIME_INTERVAL) &&
        !isGuest &&
        !hasSeenCampaign &&
        cardType !== CardType.M,
      ReleaseNoteModal: true,
      AndroidApkUpdateAlert: isOfferedVersionNewer(),
    };
    // Left from an earlier start, and pointless by now: it would block all notices after it.
    for (const id of selectPendingWalletModalIds(getState()))
      if (!isDue[id]) dispatch(walletActions.pendingWalletModalIdRemoved(id));
    // In testing mode, leftovers are still cleared, but nothing is added, and no update is looked
    // for.
    if (getIsWalletModalsTestingMode()) return;

    const { PrivacyPolicyConsentModal, CampaignBannerContainer } = PendingWalletModalId;
    const due: PendingWalletModalId[] = [PrivacyPolicyConsentModal, CampaignBannerContainer].filter(
      id => isDue[id],
    );
    if (Number(selectFeatureVersion(getState())) < CURRENT_FEATURE_VERSION) {
      dispatch(featureVersionActions.featureVersionChange(String(CURRENT_FEATURE_VERSION)));
      due.push(PendingWalletModalId.ReleaseNoteModal);
    }
    queue(due);
    void queueAppUpdate();
  });
}

async function queueAppUpdate(): Promise<void> {
  // App stores install updates themselves, and iPhones can't install packages.
  if (deviceFacts.platform === 'ios' || !Config.getAppGcsUrl()) return;
  // If the installer can't be found out, the update is offered all the same.
  const installer = await deviceFacts.getInstallerName().catch(() => '');
  if (installer === 'com.android.vending') return;
  const info = await loadAppVersionInfo();
  if (!info || !checkUpdate(info)) return;
  // Stored before queueing, since the next start compares this version with the installed one to
  // decide whether the notice may stay.
  getMmkv().set(CHECK_UPDATE_APK_STORAGE_KEY, info.latestVersion);
  queue([PendingWalletModalId.AndroidApkUpdateAlert]);
}
