/*
 * Limits the Bitcoin staking notice to a time window and names the key that marks it as seen.
 */
import type { CampaignWindow } from '@/utils/campaign';

export const BTC_STAKE_CAMPAIGN_TIME_INTERVAL: CampaignWindow = {
  startTimeMillis: Date.parse('2025-12-01T00:00:00+08:00'),
  endTimeMillis: Date.parse('2026-01-31T23:59:59+08:00'),
};

export const HAS_SEEN_BANNER_BtcStake = 'btcStakeBanner.hasSeen.2025.12';
