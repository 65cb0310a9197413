import { cameraAndFileRoutes } from './cameraAndFiles';
import { dappRoutes } from './dapps';
import { partnerRoutes } from './partners';
import { strangerRoutes } from './strangers';
import { websiteRoutes } from './website';

/** Every simulated page: a line for each file of them. */
export const pageRoutes = [
  ...websiteRoutes,
  ...strangerRoutes,
  ...dappRoutes,
  ...partnerRoutes,
  ...cameraAndFileRoutes,
];
