export type Listener = () => void;
export type Unsubscribe = () => void;
export type Subscribe = (listener: Listener) => Unsubscribe;

/** One source of several. */
export const anyOf =
  (...sources: Subscribe[]): Subscribe =>
  listener => {
    const ends = sources.map(subscribe => subscribe(listener));
    return () => {
      for (const end of ends) end();
    };
  };

export interface Listeners {
  subscribe: Subscribe;
  tell(): void;
}

/** Those who want to hear of a change. One that throws keeps no other from hearing. */
export function createListeners(): Listeners {
  const listeners = new Set<Listener>();
  return {
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    tell() {
      for (const listener of [...listeners]) {
        try {
          listener();
        } catch (error) {
          console.error('Listeners >>> a listener failed:', error);
        }
      }
    },
  };
}
