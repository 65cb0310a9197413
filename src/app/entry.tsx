import '@/platform/globals';
import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { Platform } from 'react-native';
import { QDMApp } from '@/app/QDMApp';
import { withSimulators } from '@/platform/simulators';

const Gallery = lazy(async () => ({ default: (await import('@/ui/gallery/Gallery')).Gallery }));

function GalleryPage() {
  return (
    <Suspense>
      <Gallery />
    </Suspense>
  );
}

const showsGallery = Platform.OS === 'web' && withSimulators && location.pathname === '/gallery';

registerRootComponent(showsGallery ? GalleryPage : QDMApp);
