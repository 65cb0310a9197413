import type { ComponentType } from 'react';

/** Only browsers have pages for developers of screens. */
export const findGallery = (): ComponentType | undefined => undefined;
