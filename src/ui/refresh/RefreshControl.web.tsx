/*
 * Adds pull to refresh to a scroll view in the browser, by listening to touch and mouse events on
 * the box around it. A pull that begins at the top moves the content down through `pulled`, and
 * releasing it far enough calls `onRefresh`. From then on the parent's `refreshing` holds the
 * content in place until it is false again.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { ignoreNextPress } from '@/ui/gestures/ignoreNextPress';
import { motion } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { useLatestRef } from '@/utils/hooks/useLatestRef';

/** The distance to pull, and the position of the content while refreshing. */
const ENOUGH = 64;

/** Browsers have no pull to refresh. This one supports touch and mouse, and contains its scroll view. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  progressViewOffset = 0,
  style,
  children,
}: RefreshControlProps) {
  const { colors } = useTheme();
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // The listeners are added in an effect that doesn't follow the props, so they read the current
  // ones from here.
  const latest = useLatestRef({ refreshing, onRefresh, enabled });

  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    if (!matchMedia('(prefers-reduced-motion: reduce)').matches) {
      element.style.transition = `padding-top ${motion.leaveMs}ms cubic-bezier(${motion.curve.join()})`;
    }
    // Undefined while no pull is going on. `move` and `end` also run for mouse events anywhere in
    // the window, and this makes them harmless then.
    let start: number | undefined;
    let distance = 0;
    const begin = (y: number) => {
      const { refreshing: isBusy, enabled: isOn } = latest.current;
      // The first child is the scroll view. Elastic scrolling can make its position negative,
      // which still counts as the top.
      const isAtTop = (element.firstElementChild?.scrollTop ?? 0) <= 0;
      start = isOn && !isBusy && isAtTop ? y : undefined;
    };
    const move = (y: number, event: Event) => {
      if (start === undefined) return;
      // Moves half as far as the finger.
      const next = Math.min(Math.max(0, (y - start) / 2), ENOUGH * 1.5);
      // Only the first step away from 0 does this, so a plain tap without movement still presses
      // what is below it.
      if (!distance && next) ignoreNextPress();
      distance = next;
      if (distance) {
        // Otherwise the browser would scroll or bounce the page during the pull. Some events can't
        // be cancelled, such as those of a scroll already under way.
        if (event.cancelable) event.preventDefault();
        // Dragging with the mouse would select text.
        getSelection()?.removeAllRanges();
      }
      setPulled(distance);
    };
    const end = () => {
      // The finger has to move 128 pixels, because half of that is `ENOUGH`. Beyond 192, the
      // content stops at 96.
      if (start !== undefined && distance >= ENOUGH) latest.current.onRefresh?.();
      start = undefined;
      distance = 0;
      setPulled(0);
    };
    // One signal removes all listeners at once, including those on `window`.
    const stop = new AbortController();
    const listen = { signal: stop.signal };
    element.addEventListener('touchstart', event => begin(event.touches[0]?.clientY ?? 0), listen);
    // `preventDefault` has no effect in a passive listener.
    element.addEventListener('touchmove', event => move(event.touches[0]?.clientY ?? 0, event), {
      ...listen,
      passive: false,
    });
    element.addEventListener('touchend', end, listen);
    element.addEventListener('touchcancel', end, listen);
    element.addEventListener('mousedown', event => begin(event.clientY), listen);
    // On `window`, so that a drag goes on, and ends, outside of the box too.
    window.addEventListener('mousemove', event => move(event.clientY, event), listen);
    window.addEventListener('mouseup', end, listen);
    return () => stop.abort();
  }, [latest]);

  // If the parent doesn't set `refreshing` after a pull, the content goes back to 0.
  const offset = refreshing ? ENOUGH : pulled;
  return (
    <View ref={box} style={[style, styles.box, { paddingTop: offset }]}>
      {children}
      {offset > 0 && (
        <View style={[styles.spinner, { top: progressViewOffset, opacity: offset / ENOUGH }]}>
          <ActivityIndicator
            color={tintColor ?? colors.text3}
            animating={refreshing}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ENOUGH,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
