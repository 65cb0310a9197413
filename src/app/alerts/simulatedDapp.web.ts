/*
 * Provides the simulated web application in browsers, but only if simulators are enabled.
 */
import { type ComponentType, lazy } from 'react';
import { withSimulators } from '@/platform/simulators';

/**
 * The import runs at the first render. React's lazy expects a default export, so the named one is
 * wrapped.
 */
export const SimulatedDapp: ComponentType | undefined = withSimulators
  ? lazy(async () => ({ default: (await import('@/app/gallery/SimulatedDapp')).SimulatedDapp }))
  : undefined;
