import { type ComponentType, type ReactElement, startTransition, useEffect, useState } from 'react';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { type LateCode, lateCode } from '@/utils/lateCode';

type Bring = () => Promise<ComponentType>;

/** A screen that is loaded on demand, at the latest when it opens. `load` preloads it. */
export interface LateScreen {
  (): ReactElement;
  load: Bring;
}

export function lateScreen(bring: Bring): LateScreen {
  const code = lateCode(bring);
  return Object.assign(() => <LatePage code={code} />, { load: code.load });
}

/**
 * Renders at once if the code is already loaded. Doesn't use `lazy` and `Suspense`: React would show the
 * empty page for at least 300 ms, and never retry after a failed load.
 */
function LatePage({ code }: { code: LateCode<ComponentType> }) {
  const [Page, setPage] = useState(() => code.loaded);
  const [error, setError] = useState<unknown>();
  useEffect(() => {
    if (!Page) code.load().then(page => startTransition(() => setPage(() => page)), setError);
  }, [Page, code]);
  if (error) throw error;
  return Page ? <Page /> : <BackgroundSafeAreaView />;
}

/** The screens of a feature: for each route of its `Routes`, the function that imports the screen. */
export function screens<Routes>(bringers: Record<keyof Routes, Bring>): Record<keyof Routes, LateScreen> {
  const entries = Object.entries<Bring>(bringers).map(([name, bring]) => [name, lateScreen(bring)]);
  return Object.fromEntries(entries) as Record<keyof Routes, LateScreen>;
}

/** The pages of a feature's own navigator, the first one first. One that isn't named here couldn't be opened. */
export const pagesOf = <Routes,>(pages: Record<keyof Routes, ComponentType>) =>
  Object.entries(pages) as [keyof Routes, ComponentType][];
