/*
 * Turns stored banners into objects for the UI, in the same order and number. The type is narrowed
 * to a known one, absent texts become empty strings, and leadsSomewhere decides whether a banner
 * shows an arrow.
 */
import { WalletBannerType } from '@/services/banners/banner';
import type { Banner } from '@/state/market';
import { leadsSomewhere } from './bannerNavigator';

export interface UiWalletBanner {
  type: WalletBannerType;
  name: string;
  title: string;
  description: string;
  showEnterArrow: boolean;
}

/**
 * Widened to plain strings, because includes on a list of the enum's type wouldn't accept an
 * arbitrary string.
 */
const TYPES: readonly string[] = Object.values(WalletBannerType);

export const UiWalletBannerMapper = {
  /** Unknown types of later versions count as new features. */
  mapWalletBannerType: (type: string | undefined): WalletBannerType =>
    type && TYPES.includes(type) ? (type as WalletBannerType) : WalletBannerType.NEW_FEATURE,

  map: (announcements: readonly Banner[]): UiWalletBanner[] =>
    announcements.map(announcement => ({
      type: UiWalletBannerMapper.mapWalletBannerType(announcement.type),
      name: announcement.name,
      title: announcement.title ?? '',
      description: announcement.content ?? '',
      showEnterArrow: leadsSomewhere(announcement),
    })),
};
