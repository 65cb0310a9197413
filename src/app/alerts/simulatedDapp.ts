import type { ComponentType } from 'react';

/** It's asked in the browser's console. */
export const SimulatedDapp: ComponentType | undefined = undefined;
