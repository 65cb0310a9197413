import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type Context, type ReactNode, use, useState } from 'react';
import { ThemeContext } from '@/ui/theme/useTheme';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';

/** Any context: what it holds is only carried, never read. */
type AnyContext = Context<unknown>;

const shared = new Set<AnyContext>([
  NavigationContext as unknown as AnyContext,
  NavigationRouteContext as unknown as AnyContext,
  ThemeContext as unknown as AnyContext,
  WalletModeContext as unknown as AnyContext,
]);

/**
 * Overlays are drawn by the host, above the screens, where a screen's own contexts do not reach. A context that
 * passes through here does: `const SendContext = shareWithOverlays(createContext(…))`.
 */
export function shareWithOverlays<T>(context: Context<T>): Context<T> {
  shared.add(context as unknown as AnyContext);
  return context;
}

/** What the caller sees in the shared contexts, as a wrapper for content that is drawn elsewhere. */
export function useSharedContexts(): (content: ReactNode) => ReactNode {
  // The compiler would read the contexts once: it doesn't see that they are read within a loop.
  'use no memo';
  // Taken once: a context that joined later would change the tree around the content, and so draw it anew.
  const [contexts] = useState(() => [...shared]);
  const values = contexts.map(context => [context, use(context)] as const);
  return content => {
    let wrapped = content;
    for (const [SharedContext, value] of values) {
      wrapped = <SharedContext value={value}>{wrapped}</SharedContext>;
    }
    return wrapped;
  };
}
