import { useMemo, useState } from 'react';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { BannerType } from '@/services/banners/banner';
import { getBannerService } from '@/services/banners/bannerService';
import { useTypedSelector } from '@/state/hooks';
import {
  selectClosedAnnouncementNames,
  selectWalletAnnouncements,
  useDispatchAnnouncementsLoaded,
  useDispatchClosedAnnouncementName,
} from '@/state/market';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { runAfterNextFrame } from '@/utils/interactions';
import { useBannersForMe, useOpenBanner } from './bannerHooks';
import { UiWalletBannerMapper } from './uiWalletBanner';

/**
 * What the maker tells the owner of this wallet. News that come in while the home is open wait for its next opening:
 * nothing moves under a finger.
 */
export function useWalletAnnouncements() {
  const stored = useTypedSelector(selectWalletAnnouncements);
  const closedList = useTypedSelector(selectClosedAnnouncementNames);
  const announcementsLoaded = useDispatchAnnouncementsLoaded();
  const closeAnnouncement = useDispatchClosedAnnouncementName();
  const [namesAtOpening] = useState(() => new Set(stored.map(({ name }) => name)));

  useMountEffect(() => {
    // Loaded for the next opening, so this one doesn't wait for the request.
    runAfterNextFrame(async () => {
      const language = getLanguageCode();
      const { success, results } = await getBannerService().getBannerAnnouncements({ language });
      if (success) announcementsLoaded(results);
    });
  });

  const forMe = useBannersForMe(stored, closedList);
  const announcements = useMemo(
    () => forMe.filter(({ name }) => namesAtOpening.has(name)),
    [forMe, namesAtOpening],
  );
  return {
    uiBanner: useMemo(() => UiWalletBannerMapper.map(announcements), [announcements]),
    onPressBanner: useOpenBanner(BannerType.WALLET_ANNOUNCEMENT, announcements),
    onPressClose: closeAnnouncement,
  };
}
