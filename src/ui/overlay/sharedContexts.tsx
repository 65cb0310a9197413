import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type Context, type ReactNode, use, useState } from 'react';
import { ThemeContext } from '@/ui/theme/useTheme';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';

/** The type doesn't matter, because the values are only passed on. */
type AnyContext = Context<unknown>;

const shared = new Set<AnyContext>([
  NavigationContext as unknown as AnyContext,
  NavigationRouteContext as unknown as AnyContext,
  ThemeContext as unknown as AnyContext,
  WalletModeContext as unknown as AnyContext,
]);

/**
 * Overlays are rendered by the host, outside of their screen, so they can't access its contexts. This shares
 * a context with them: `const SendContext = shareWithOverlays(createContext(…))`.
 */
export function shareWithOverlays<T>(context: Context<T>): Context<T> {
  shared.add(context as unknown as AnyContext);
  return context;
}

/** Returns a function that provides the caller's shared contexts to content rendered elsewhere. */
export function useSharedContexts(): (content: ReactNode) => ReactNode {
  // The compiler doesn't recognise the contexts in the loop and would only read them once.
  'use no memo';
  // Fixed at the first render: an additional context would change the tree and remount the content.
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
