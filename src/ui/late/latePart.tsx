import { type ComponentType, startTransition, useEffect, useState } from 'react';
import { firstFrame } from '@/utils/firstFrame';
import { type LateCode, lateCode } from '@/utils/lateCode';
import { SECOND } from '@/utils/time';

const RETRY_MS = 2 * SECOND;

interface Options {
  /** For parts that are needed while offline: they are loaded right after the first screen. */
  isEarly?: boolean;
}

/**
 * A component above the screens that is loaded when it is first rendered. If loading fails, nothing is shown
 * and it tries again. React's `lazy` would crash the application and never retry.
 */
export function latePart<Props extends object>(
  bring: () => Promise<ComponentType<Props>>,
  { isEarly }: Options = {},
): ComponentType<Props> {
  const code = lateCode(bring);
  if (isEarly) void firstFrame.then(code.load).catch(() => {});
  return props => <Part code={code} props={props} />;
}

interface PartProps<Props> {
  code: LateCode<ComponentType<Props>>;
  props: Props;
}

function Part<Props extends object>({ code, props }: PartProps<Props>) {
  const [Loaded, setLoaded] = useState(() => code.loaded);
  useEffect(() => {
    if (Loaded) return;
    let timer: ReturnType<typeof setTimeout>;
    let isWanted = true;
    const load = async () => {
      try {
        const part = await code.load();
        startTransition(() => setLoaded(() => part));
      } catch (error) {
        console.warn('latePart >>>', error);
        if (isWanted) timer = setTimeout(load, RETRY_MS);
      }
    };
    void load();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [Loaded, code]);
  return Loaded ? <Loaded {...props} /> : null;
}
