import { firmwareRoutes } from '../card/firmwareRoutes';
import { bankRampRoutes } from './bankRamp/routes';
import { coinRoutes } from './coin/routes';
import { dopplerRoutes } from './doppler/routes';
import { energyRentalRoutes } from './energyRental/routes';
import { lombardRoutes } from './lombard/routes';
import { newsRoutes } from './news/routes';
import { proxyRoutes } from './nodes/proxy';
import { notificationRoutes } from './notifications/routes';
import { pageRoutes } from './pages/routes';
import { purchaseRoutes } from './purchase/routes';
import { restRoutes } from './rest';
import { scanRoutes } from './scan/routes';
import type { Route } from './server';
import { swapRoutes } from './swap/routes';
import { walletConnectRoutes } from './walletConnect/routes';

/** The services that only listen: analytics and the maker's log. */
const listening: Route[] = [
  { method: 'POST', path: '/analytics/*', answer: () => ({ body: 1 }) },
  { method: 'POST', path: '/cash-out/log', answer: () => ({ status: 204 }) },
];

/** All routes of the simulated services. Each service has its own list. */
export const routes: Route[] = [
  ...listening,
  ...firmwareRoutes,
  ...coinRoutes,
  ...restRoutes,
  ...pageRoutes,
  ...dopplerRoutes,
  ...energyRentalRoutes,
  ...lombardRoutes,
  ...newsRoutes,
  ...notificationRoutes,
  ...purchaseRoutes,
  ...scanRoutes,
  ...swapRoutes,
  ...bankRampRoutes,
  ...walletConnectRoutes,
  ...proxyRoutes,
];
