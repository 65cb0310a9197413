/** Start and end in milliseconds since 1970. */
export interface CampaignWindow {
  startTimeMillis: number;
  endTimeMillis: number;
}

export function isCampaignAfterStart({ startTimeMillis }: Pick<CampaignWindow, 'startTimeMillis'>): boolean {
  return startTimeMillis < Date.now();
}

export function isCampaignBeforeEnd({ endTimeMillis }: Pick<CampaignWindow, 'endTimeMillis'>): boolean {
  return Date.now() < endTimeMillis;
}

/** False at the exact start and end. */
export function isCampaignOnGoing(window: CampaignWindow): boolean {
  return isCampaignAfterStart(window) && isCampaignBeforeEnd(window);
}

const PROMOTION_BANNER: CampaignWindow = {
  startTimeMillis: Date.parse('2023-11-23T00:00:00+08:00'),
  endTimeMillis: Date.parse('2023-12-31T23:59:59+08:00'),
};

/** Whether the promotion banner mentions features: during the campaign, or before it if `flag` is set. */
export function isFeaturesOnPromotionBanner(flag: boolean): boolean {
  return isCampaignBeforeEnd(PROMOTION_BANNER) && (flag || isCampaignOnGoing(PROMOTION_BANNER));
}
