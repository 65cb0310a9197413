import { type PropsWithChildren, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingContext } from '@/ui/loading/LoadingContext';
import { LoadingView } from '@/ui/loading/LoadingView';
import { CoverableView } from '@/ui/overlay/CoverableView';

interface Overlay {
  keys: readonly string[];
  /** The most recent title. */
  title?: string;
}

const NOBODY: Overlay = { keys: [] };

/** The loading overlay above all screens. Visible as long as any screen holds a key. */
export function LoadingViewProvider({ children }: PropsWithChildren) {
  const [{ keys, title }, setOverlay] = useState(NOBODY);
  const loading = keys.length > 0;

  const context = useMemo(
    () => ({
      loading,
      addKey: (key: string, newTitle?: string) =>
        setOverlay(old => ({
          keys: [...old.keys.filter(other => other !== key), key],
          title: newTitle ?? old.title,
        })),
      deleteKey: (key: string) =>
        setOverlay(old => {
          const left = old.keys.filter(other => other !== key);
          return left.length ? { ...old, keys: left } : NOBODY;
        }),
    }),
    [loading],
  );

  return (
    <LoadingContext value={context}>
      {/* Keys and screen readers would reach what fingers can't: a payment could be confirmed twice. */}
      <CoverableView style={StyleSheet.absoluteFill} covered={loading}>
        {children}
      </CoverableView>
      <LoadingView isLoading={loading} title={title} />
    </LoadingContext>
  );
}
