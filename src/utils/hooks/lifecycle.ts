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

/** Runs once, after the first draw. */
export function useMountEffect(effect: () => void): void {
  const latest = useLatestRef(effect);
  useEffect(() => {
    latest.current();
  }, [latest]);
}

/** Runs once, when the component goes; the function of its last draw. */
export function useUnmountEffect(effect: () => void): void {
  const latest = useLatestRef(effect);
  useEffect(
    () => () => {
      latest.current();
    },
    [latest],
  );
}

/** An effect that leaves out the first draw. */
export function useDidUpdateEffect(effect: EffectCallback, dependencies: DependencyList): void {
  const isUpdate = useRef(false);
  useEffect(() => {
    if (isUpdate.current) return effect();
    isUpdate.current = true;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what the effect depends on
  }, dependencies);
}

/** True from before the first effect runs, its children's too, until the component goes. */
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

/** State for answers that may come late: React leaves out what is set once the component has gone. */
export function useMountedState<T>(initial: T): [T, (value: T) => void] {
  const [value, setValue] = useState(initial);
  // A function is a value here too.
  const set = useCallback((next: T) => setValue(() => next), []);
  return [value, set];
}

/** `useMountedState` that starts empty. */
export function useMountedVoidableState<T>() {
  return useMountedState<T | undefined>(undefined);
}
