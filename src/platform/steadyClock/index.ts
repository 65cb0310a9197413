/** `modules/steady-clock`. Not imported from Expo's package, because tools in Node.js can't load that. */
interface NativeSteadyClock {
  milliseconds(): number;
}

/**
 * Milliseconds since some moment in the past. Setting the phone's clock doesn't change it, and it goes on while the
 * phone sleeps, which `performance.now` doesn't.
 */
export function steadyNow(): number {
  const native = globalThis.expo?.modules?.SteadyClock as unknown as NativeSteadyClock | undefined;
  return native?.milliseconds() ?? performance.now();
}
