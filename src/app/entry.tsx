import '@/platform/globals';
import { registerRootComponent } from 'expo';
import { type ComponentType, lazy, Suspense } from 'react';
import { Platform } from 'react-native';
import { QDMApp } from '@/app/QDMApp';
import { showCardPanel } from '@/platform/bluetooth/cardPanel';
import { prepareDatabase } from '@/platform/database';
import { withSimulators } from '@/platform/simulators';
import { firstFrame } from '@/utils/firstFrame';

// Start loading the database while the launch screen is drawn. The start-up waits for it and reports errors.
prepareDatabase().catch(() => {});

const gallery = (bring: () => Promise<ComponentType>) => lazy(async () => ({ default: await bring() }));

/** Pages for developers of screens. */
const GALLERIES = new Map([
  ['/gallery', gallery(async () => (await import('@/ui/gallery/Gallery')).Gallery)],
  [
    '/gallery/confirmation',
    gallery(
      async () =>
        (await import('@/features/sign/confirmation/gallery/ConfirmationGallery')).ConfirmationGallery,
    ),
  ],
]);

const Gallery = Platform.OS === 'web' && withSimulators ? GALLERIES.get(location.pathname) : undefined;

const GalleryPage = () => <Suspense>{Gallery && <Gallery />}</Suspense>;

registerRootComponent(Gallery ? GalleryPage : QDMApp);
if (!Gallery) void firstFrame.then(showCardPanel);
