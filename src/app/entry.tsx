import '@/platform/globals';
import { registerRootComponent } from 'expo';
import { Suspense } from 'react';
import { findGallery } from '@/app/galleries';
import { QDMApp } from '@/app/QDMApp';
import { showCardPanel } from '@/platform/bluetooth/cardPanel';
import { prepareDatabase } from '@/platform/database';
import { firstFrame } from '@/utils/firstFrame';

// Start loading the database while the launch screen is drawn. The start-up waits for it and reports errors.
prepareDatabase().catch(() => {});

const Gallery = findGallery();

const GalleryPage = () => <Suspense>{Gallery && <Gallery />}</Suspense>;

registerRootComponent(Gallery ? GalleryPage : QDMApp);
if (!Gallery) void firstFrame.then(showCardPanel);
