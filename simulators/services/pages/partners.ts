/** Partners' pages about their products. */
import { pageOf } from './page';

/**
 * Plain text without scripts of their own; pageOf still adds the loader and the style.
 */
export const partnerRoutes = [
  pageOf('gauntlet', '/', { title: 'Gauntlet', body: '<h1>Gauntlet</h1><p>Vaults that others manage.</p>' }),
  pageOf('gauntlet', '/tos', { title: 'Terms of use', body: '<h1>Terms of use</h1><p>Simulated terms.</p>' }),
];
