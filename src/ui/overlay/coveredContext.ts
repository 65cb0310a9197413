import { createContext } from 'react';

/** True while something lies over a whole host, such as the screen lock: no key reaches an overlay below it. */
export const CoveredContext = createContext(false);
