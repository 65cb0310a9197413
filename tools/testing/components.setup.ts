import { cleanup, configure, getConfig } from '@testing-library/react';
import { afterEach } from 'vitest';

/** Browser functions that jsdom lacks. */
window.matchMedia ??= (query: string) =>
  ({
    matches: false,
    media: query,
    addEventListener() {},
    removeEventListener() {},
    addListener() {},
    removeListener() {},
  }) as unknown as MediaQueryList;

globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

/** jsdom has no layout. Lists measure their container: elements that clip get the size of the window. */
const clips = (element: Element) => /hidden|auto|scroll/.test(getComputedStyle(element).overflowY);
Object.defineProperties(HTMLElement.prototype, {
  clientWidth: { configurable: true, get: () => window.innerWidth },
  clientHeight: {
    configurable: true,
    get(this: HTMLElement) {
      return clips(this) ? window.innerHeight : 20;
    },
  },
});

/** Frames are dated by the clock that starts animations, as in a browser; jsdom counts from elsewhere. */
const requestFrame = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = draw => requestFrame(() => draw(performance.now()));

afterEach(cleanup);

/**
 * What a file asked for last can be answered after its end, when its window is gone. React looks at it even if nobody
 * shows the answer any more, and that error would count as a failure of the tests.
 */
Object.defineProperty(Object.getPrototypeOf(globalThis), 'window', { configurable: true, value: globalThis });

// An upper limit for busy machines: tests continue as soon as they find what they wait for.
configure({ asyncUtilTimeout: 20_000 });

/**
 * What has just been drawn takes presses only after its effects, which React runs a turn later. On a busy machine, a test
 * would press before that, and nothing would happen.
 */
const { asyncWrapper } = getConfig();
const runLater = setImmediate;
configure({
  asyncWrapper: async callback => {
    const found = await asyncWrapper(callback);
    await new Promise(resolve => runLater(resolve));
    return found;
  },
});

// Libraries take this for Jest, and skip things that jsdom can do, such as animations.
delete process.env.JEST_WORKER_ID;
