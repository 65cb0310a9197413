import { deviceFacts } from '@/platform/device';
import type { Banner } from '@/state/market';
import { CardType, WalletMode } from '@/utils/cardId';

export interface BannerFilterOptions {
  isGuest: boolean;
  walletMode: WalletMode;
  /** With both of these on, developers see every banner. */
  isTestMode?: boolean;
  isShowAll?: boolean;
  cardType?: CardType;
  /** Names of banners that the user closed. */
  closedList?: string[];
}

/** Not at the exact start or end, nor if a time is unreadable. */
export function isTimeOnGoing(startTime: string, endTime: string): boolean {
  const now = Date.now();
  return Date.parse(startTime) < now && now < Date.parse(endTime);
}

/** Compares the numbers between the dots: 2.10 is above 2.9, and 3.1 equals 3.1.0. */
function compareVersions(a: string, b: string): number {
  const [left = [], right = []] = [a, b].map(version => (version.match(/\d+/g) ?? []).map(Number));
  for (let index = 0; index < Math.max(left.length, right.length); index += 1) {
    const difference = (left[index] ?? 0) - (right[index] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

export const isValidAppVersion = (minAppVersion?: string | null): boolean =>
  !minAppVersion || compareVersions(deviceFacts.appVersion, minAppVersion) >= 0;

export function validateBanner(
  banner: Banner,
  { isGuest, walletMode, cardType }: Pick<BannerFilterOptions, 'isGuest' | 'walletMode' | 'cardType'>,
): boolean {
  if (walletMode === WalletMode.Software) return !!banner.swSupported;
  if (cardType === CardType.UVO || isGuest) return !!banner.hwSupported;
  if (cardType === CardType.RO) return !!banner.isQdnCompatible;
  return !!banner.isQdmCompatible;
}

export const sortBannerByDisplayWeight = (a: Banner, b: Banner): number => b.displayWeight - a.displayWeight;

/** The banners that this user may see now. */
export function filterBanners<T extends Banner>(banners: T[], options: BannerFilterOptions): T[] {
  if (options.isTestMode && options.isShowAll) return banners;
  return banners.filter(
    banner =>
      banner.isShow !== false &&
      isTimeOnGoing(banner.startTime, banner.endTime) &&
      isValidAppVersion(banner.minAppVersion) &&
      validateBanner(banner, options) &&
      !options.closedList?.includes(banner.name),
  );
}
