import { renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { getMmkv } from '@/platform/keyValueStore';

const LINK = `quendalion://wc?uri=${encodeURIComponent(`wc:${'7f'.repeat(32)}@2?relay-protocol=irn&symKey=${'5e'.repeat(32)}`)}`;

const opened = vi.hoisted(() => vi.fn());
vi.mock('@/features/navigation/rootNavigation', () => ({
  RootNavigation: { whenReady: (run: () => void) => run(), navigateToWalletConnectFromDeeplink: opened },
}));
vi.mock('@/state/currentCard', () => ({ selectCurrentCardId: () => 'SW1' }));
vi.mock('@/state/store', () => ({ getStore: () => ({ getState: () => ({}) }) }));
// Android hands out the link that began the task at each start.
vi.mock('@/platform/links/useDeepLink', () => ({
  useDeepLink: (handle: (url: string) => void) => useEffect(() => handle(LINK), [handle]),
}));

async function start() {
  vi.resetModules();
  const { useWalletConnectDeeplinkEffect } = await import('./deeplinks');
  renderHook(useWalletConnectDeeplinkEffect);
}

test('a WalletConnect link opens once, also when the system starts the application with it again', async () => {
  await start();
  expect(opened).toHaveBeenCalledExactlyOnceWith(LINK);
  await start();
  expect(opened).toHaveBeenCalledOnce();
  const stored = getMmkv()
    .getAllKeys()
    .map(key => getMmkv().getString(key));
  expect(stored.join()).not.toContain('5e5e5e');
});
