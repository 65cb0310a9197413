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
 * Announcements for the current wallet. New ones are only shown when the home opens again, so that the page
 * doesn't jump while the user is pressing something.
 */
export function useWalletAnnouncements() {
  const stored = useTypedSelector(selectWalletAnnouncements);
  const closedList = useTypedSelector(selectClosedAnnouncementNames);
  const announcementsLoaded = useDispatchAnnouncementsLoaded();
  const closeAnnouncement = useDispatchClosedAnnouncementName();
  const [namesAtOpening] = useState(() => new Set(stored.map(({ name }) => name)));

  useMountEffect(() => {
    // Load the announcements for the next time, so that this time doesn't wait for the request.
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
