import {
  type DependencyList,
  type EffectCallback,
  type RefObject,
  useCallback,
  useEffect,
  useInsertionEffect,
  useRef,
  useState,
} from 'react';
import { useLatestRef } from './useLatestRef';

/** Runs once, after the first render. */
export function useMountEffect(effect: () => void): void {
  const latest = useLatestRef(effect);
  useEffect(() => {
    latest.current();
  }, [latest]);
}

/** Runs once, on unmount. Uses the function of the last render. */
export function useUnmountEffect(effect: () => void): void {
  const latest = useLatestRef(effect);
  useEffect(
    () => () => {
      latest.current();
    },
    [latest],
  );
}

/**
 * Runs once, when the component is gone for good. Other effects may end and begin anew, such as while a page is hidden. It must
 * not change any state.
 */
export function useGoneEffect(effect: () => void): void {
  const latest = useLatestRef(effect);
  useInsertionEffect(
    () => () => {
      latest.current();
    },
    [latest],
  );
}

/** An effect that skips the first render. */
export function useDidUpdateEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const isUpdate = useRef(false);
  useEffect(() => {
    if (isUpdate.current) return effect();
    isUpdate.current = true;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what the effect depends on
  }, dependencies);
}

/** True from before the first effect, including those of children, until the component unmounts. */
export function useIsMountedRef(): RefObject<boolean> {
  const ref = useRef(false);
  useInsertionEffect(() => {
    ref.current = true;
    return () => {
      ref.current = false;
    };
  }, []);
  return ref;
}

/** State for results that may arrive late. Setting it after the component has unmounted does nothing. */
export function useMountedState<T>(initial: T): [T, (value: T) => void] {
  const [value, setValue] = useState(initial);
  // The value may itself be a function.
  const set = useCallback((next: T) => setValue(() => next), []);
  return [value, set];
}

/** `useMountedState` without an initial value. */
export function useMountedVoidableState<T>() {
  return useMountedState<T | undefined>(undefined);
}
