/** The small services: lists and files that are read as they lie there. */
import { simulatedSettings } from '../settings';
import { logo } from './picture';
import type { Route, ServiceReply } from './server';

/**
 * Serves constant data: a list of dApps, a promotion link, the application's version and its
 * feature flags. The first two go through a check of the token header; the other two are open,
 * though the flags have a configured key in their path. Nothing here depends on earlier requests.
 * The dApp list is finished at import, when each colour is used up for a drawn logo and left out
 * of the entry that is sent.
 */
const DAPPS = [
  {
    dapp_name: 'Uniswap',
    colour: '#c2438f',
    dapp_url: 'https://app.uniswap.org',
    blockchain: ['Ethereum', 'Polygon', 'Arbitrum'],
  },
  {
    dapp_name: 'Aave',
    colour: '#7a5cc7',
    dapp_url: 'https://app.aave.com',
    blockchain: ['Ethereum', 'Avalanche C-Chain'],
  },
  { dapp_name: 'Jupiter', colour: '#1f7a8c', dapp_url: 'https://jup.ag', blockchain: ['Solana'] },
  {
    dapp_name: 'Osmosis',
    colour: '#4a4fc4',
    dapp_url: 'https://app.osmosis.zone',
    blockchain: ['Cosmos', 'Osmosis'],
  },
  {
    dapp_name: 'Jetstream',
    colour: '#2f6fb3',
    dapp_url: 'https://jetstream.example',
    blockchain: ['Solana'],
  },
].map(({ colour, ...dapp }) => ({ ...dapp, logo_url: logo(dapp.dapp_name, colour) }));

/** The remote feature flags. For all others, the application uses its defaults. */
const FEATURES = {
  features_on_after_app_review: true,
  features_on_tx_modal_website_detector: true,
  features_on_tx_modal_tx_simulation: true,
  features_on_for_promotion_banner: true,
  features_on_for_notify_center: true,
  support_create_wallet_without_backup_card: true,
  tx_mev_protection_behavior: 'userSwitch',
  feature_restricted_countries: { btcStaking: ['PRK'] },
  address_enabled_limit_per_chain: { '3C': 20 },
};

/**
 * The inner function gets no request, so what lies behind the token is the same for each caller.
 * Header names are in lower case because Node delivers them so.
 */
const withToken =
  (answer: () => ServiceReply): Route['answer'] =>
  ({ headers }) =>
    headers['x-token'] === simulatedSettings.mrvApiToken
      ? answer()
      : { status: 401, body: { message: 'bad token' } };

export const restRoutes: Route[] = [
  { method: 'GET', path: '/api/static/dapp-list', answer: withToken(() => ({ body: DAPPS })) },
  {
    method: 'GET',
    path: '/api/promo/coupons',
    answer: withToken(() => ({ body: { data: 'https://example.com/promotion' } })),
  },
  {
    method: 'GET',
    path: '/files/quendalion-app-info.json',
    answer: () => ({ body: { app_version: '1.0.0' } }),
  },
  {
    method: 'GET',
    path: `/flags/api/features/${simulatedSettings.growthBookClientKey}`,
    // Wraps each plain value in an object, as in { defaultValue: true }, so FEATURES can stay a
    // simple table. The path is compared as a whole, so a request with another client key finds no
    // route here.
    answer: () => ({
      body: {
        status: 200,
        features: Object.fromEntries(
          Object.entries(FEATURES).map(([key, defaultValue]) => [key, { defaultValue }]),
        ),
        dateUpdated: '2026-01-01T00:00:00.000Z',
      },
    }),
  },
];
