import { createContext } from 'react';

/** True while something covers the whole host, such as the screen lock. Overlays then ignore all keys. */
export const CoveredContext = createContext(false);
