import { type ComponentType, lazy } from 'react';
import { withSimulators } from '@/platform/simulators';

const gallery = (bring: () => Promise<ComponentType>) => lazy(async () => ({ default: await bring() }));

/** Pages for developers of screens. */
const GALLERIES = new Map<string, ComponentType>([
  ['/gallery', gallery(async () => (await import('@/ui/gallery/Gallery')).Gallery)],
  [
    '/gallery/confirmation',
    gallery(
      async () =>
        (await import('@/features/sign/confirmation/gallery/ConfirmationGallery')).ConfirmationGallery,
    ),
  ],
]);

/** The page of the address that the browser shows, if it's one of these. */
export const findGallery = (): ComponentType | undefined =>
  withSimulators ? GALLERIES.get(location.pathname) : undefined;
