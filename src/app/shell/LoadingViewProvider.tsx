import { type PropsWithChildren, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingContext } from '@/ui/loading/LoadingContext';
import { LoadingView } from '@/ui/loading/LoadingView';
import { CoverableView } from '@/ui/overlay/CoverableView';

interface Overlay {
  keys: readonly string[];
  /** The most recent title. */
  title?: string;
  cancels: Readonly<Record<string, (() => void) | undefined>>;
}

const NOBODY: Overlay = { keys: [], cancels: {} };

/** The loading overlay above all screens. Visible as long as any screen holds a key. */
export function LoadingViewProvider({ children }: PropsWithChildren) {
  const [{ keys, title, cancels }, setOverlay] = useState(NOBODY);
  const loading = keys.length > 0;

  const context = useMemo(
    () => ({
      loading,
      addKey: (key: string, newTitle?: string, onCancel?: () => void) =>
        setOverlay(old => ({
          keys: [...old.keys.filter(other => other !== key), key],
          title: newTitle ?? old.title,
          cancels: { ...old.cancels, [key]: onCancel },
        })),
      deleteKey: (key: string) =>
        setOverlay(old => {
          const left = old.keys.filter(other => other !== key);
          return left.length ? { ...old, keys: left } : NOBODY;
        }),
    }),
    [loading],
  );

  // Only if nobody else has to be waited for.
  const canCancel = keys.every(key => cancels[key]);
  const cancel = () => {
    for (const key of keys) cancels[key]?.();
  };

  return (
    <LoadingContext value={context}>
      {/* Keys and screen readers would reach what fingers can't: a payment could be confirmed twice. */}
      <CoverableView style={StyleSheet.absoluteFill} covered={loading}>
        {children}
      </CoverableView>
      <LoadingView isLoading={loading} title={title} onCancel={canCancel ? cancel : undefined} />
    </LoadingContext>
  );
}
