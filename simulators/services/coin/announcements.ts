/** The maker's announcements. Their dates move with the clock, so that some are always current. */
import { DAY } from '@/utils/time';
import { picture } from '../picture';

/**
 * Counts from the moment of the call, and a negative number lies in the past. The text is in UTC.
 */
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/**
 * Spread into the entries below, so that one edit here reaches each entry that uses it.
 */
const forEveryWallet = { hwSupported: true, swSupported: true, isQdmCompatible: true, isQdnCompatible: true };
/**
 * The override has to follow the spread: the other way round, the true of forEveryWallet would
 * win.
 */
const onCards = { ...forEveryWallet, swSupported: false };

/**
 * The list is built anew on each call, which keeps the dates current in a process that runs for
 * weeks. The map puts the shared fields first and the entry's own last, so an entry can replace
 * any of them. IDs are positions: "1" is new-chain-sui, and inserting an entry shifts those after
 * it.
 */
export const getAnnouncements = ({ language }: { language?: string }) =>
  [
    {
      name: 'new-chain-sui',
      type: 'NEW_CHAIN',
      title: 'Sui is here',
      content: 'Add Sui and its tokens to your wallet.',
      serviceType: 'add_coin_token',
      route: 'AddCoinTokens',
      routeParams: { coinType: 'SUI' },
      displayWeight: 30,
      ...forEveryWallet,
    },
    {
      name: 'swap-in-wallet',
      type: 'NEW_FEATURE',
      title: 'Swap without leaving the wallet',
      content: 'Compare offers and trade across chains.',
      serviceType: 'cryptoexchange',
      route: 'Exchange',
      displayWeight: 20,
      ...forEveryWallet,
    },
    {
      name: 'earn-on-bitcoin',
      type: 'EVENT',
      title: 'Earn on your Bitcoin',
      content: 'Put idle coins to work.',
      serviceType: 'staking',
      route: 'Staking',
      displayWeight: 10,
      ...onCards,
    },
    {
      name: 'safety-week',
      type: 'EVENT',
      title: 'Is your recovery phrase safe?',
      content: 'Five things to check this week.',
      serviceType: 'campaign_website',
      url: 'https://example.com/safety',
      displayWeight: 5,
      ...forEveryWallet,
    },
  ].map((announcement, index) => ({
    id: String(index + 1),
    startTime: inDays(-7),
    endTime: inDays(21),
    isShow: true,
    minAppVersion: '1.0.0',
    locale: language,
    ...announcement,
  }));

/**
 * Works as getAnnouncements does, with IDs that also start at "1". The entry campaign-over sets
 * its own endTime, which replaces the 21 days with yesterday. It still has isShow true and the
 * greatest weight, 90, so only its dates tell that it is over.
 */
export const getBanners = ({ language }: { language?: string }) =>
  [
    {
      bannerName: 'swap',
      imageUrl: picture('Swap any coin', '#3b4cca'),
      serviceType: 'cryptoexchange',
      route: 'Exchange',
      displayWeight: 20,
      ...forEveryWallet,
    },
    {
      bannerName: 'perpetuals',
      imageUrl: picture('Trade both ways', '#2c6e49'),
      serviceType: 'perpetual_contract',
      route: 'Orderly',
      displayWeight: 15,
      ...forEveryWallet,
    },
    {
      bannerName: 'hardware-days',
      imageUrl: picture('Card days', '#7a4b1e'),
      serviceType: 'campaign_website',
      url: 'https://example.com/cards',
      displayWeight: 12,
      ...forEveryWallet,
    },
    {
      bannerName: 'staking-polkadot',
      imageUrl: picture('Stake Polkadot', '#a8327a'),
      serviceType: 'staking',
      route: 'Staking',
      routeParmas: { coinType: 'DOT' },
      displayWeight: 10,
      ...onCards,
    },
    {
      bannerName: 'campaign-over',
      imageUrl: picture('Too late', '#555'),
      serviceType: 'campaign_website',
      url: 'https://example.com/campaign',
      displayWeight: 90,
      endTime: inDays(-1),
      ...forEveryWallet,
    },
  ].map((banner, index) => ({
    id: String(index + 1),
    startTime: inDays(-7),
    endTime: inDays(21),
    isShow: true,
    locale: language,
    ...banner,
  }));
