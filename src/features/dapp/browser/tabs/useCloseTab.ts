import { selectScreenShotPath, useDispatchCloseBrowser } from '@/state/browser';
import { getStore } from '@/state/store';
import { getScreenshotRepository } from './screenshotRepository';

/** Returns the function that closes a tab and deletes its screenshot. */
export function useCloseTab() {
  const close = useDispatchCloseBrowser();
  return (id: string): void => {
    const path = selectScreenShotPath(getStore().getState(), id);
    close({ id });
    if (path) void getScreenshotRepository().safeDeleteFile(path);
  };
}
