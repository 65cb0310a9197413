import {
  type ComponentType,
  createContext,
  type ReactNode,
  use,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { notePress } from '@/ui/gestures/lastPress';
import { isStraySecondPress, noteNews } from '@/ui/gestures/secondPress';
import { CoverableView } from './CoverableView';
import { leaveFocus, type ReturnFocus } from './focus';
import type { LayerContent, LayerProps } from './OverlayLayer';

interface Layer {
  id: string;
  /** False while it is closing: it's still rendered, but ignores touches and keys. */
  visible: boolean;
  content: LayerContent;
  returnFocus: ReturnFocus;
  View: ComponentType<LayerProps>;
}

export interface Stage {
  /**
   * Shows an overlay on top of the others, or updates an existing one. The caller passes the `View`, so that
   * the host doesn't load animations before the first overlay.
   */
  show(id: string, content: LayerContent, View: ComponentType<LayerProps>): void;
  /** Closes an overlay, which keeps its content meanwhile. */
  hide(id: string): void;
  /** Hides an overlay that failed to render, even if its parent still shows it. A new label resets this. */
  dismiss(id: string): void;
}

const StageContext = createContext<Stage | undefined>(undefined);

export function useStage(): Stage {
  const stage = use(StageContext);
  if (!stage) throw new Error('useStage: an overlay needs an OverlayHost above it.');
  return stage;
}

/** Keeps a stray touch from all buttons, but doesn't claim it: phones scroll no list inside a view that did. */
function stopStrayTouch(touch: GestureResponderEvent): boolean {
  notePress();
  if (isStraySecondPress(touch)) touch.stopPropagation();
  return false;
}

/**
 * Renders all sheets, alerts and modals, the latest on top, because native modals can't be stacked. Must be
 * inside the navigation container and around the navigator.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<readonly Layer[]>([]);

  const stage = useMemo<Stage>(() => {
    const returns = new Map<string, ReturnFocus>();
    const labels = new Map<string, string>();
    const dismissed = new Set<string>();
    const leave = (id: string) => {
      if (!returns.delete(id)) return;
      setLayers(old => old.map(l => (l.id === id ? { ...l, visible: false } : l)));
    };
    return {
      show(id, content, View) {
        if (dismissed.has(id) && labels.get(id) === content.label) return;
        dismissed.delete(id);
        labels.set(id, content.label);
        const isNew = !returns.has(id);
        const returnFocus = returns.get(id) ?? leaveFocus();
        returns.set(id, returnFocus);
        const layer: Layer = { id, visible: true, content, returnFocus, View };
        setLayers(old => {
          // If it replaces an overlay that is still closing, keep the first one's place for the focus.
          const last = old.find(l => l.id === id);
          const next = last ? { ...layer, returnFocus: last.returnFocus } : layer;
          return isNew ? [...old.filter(l => l !== last), next] : old.map(l => (l === last ? next : l));
        });
      },
      hide(id) {
        dismissed.delete(id);
        labels.delete(id);
        leave(id);
      },
      dismiss(id) {
        dismissed.add(id);
        leave(id);
      },
    };
  }, []);

  const top = layers.findLast(layer => layer.visible && !layer.content.isAway);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a dialog with another label is a new one
  useLayoutEffect(noteNews, [top?.id, top?.content.label]);
  return (
    <StageContext value={stage}>
      <View style={styles.fill} onStartShouldSetResponderCapture={stopStrayTouch}>
        <CoverableView style={styles.fill} covered={!!top}>
          {children}
        </CoverableView>
        {layers.map(({ View: LayerView, ...layer }) => (
          <CoverableView
            key={layer.id}
            style={[StyleSheet.absoluteFill, layer.content.isAway && styles.away]}
            covered={layer.id !== top?.id}
          >
            <LayerView
              {...layer}
              onClose={() => stage.dismiss(layer.id)}
              onGone={() => setLayers(old => old.filter(l => l.id !== layer.id || l.visible))}
            />
          </CoverableView>
        ))}
      </View>
    </StageContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, away: { display: 'none' } });
