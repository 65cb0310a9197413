declare global {
  /** Where a test run has its simulated services, when not at their usual place. */
  var simulatedServices: string | undefined;
}

const port = process.env.EXPO_PUBLIC_SIMULATORS_PORT || 9526;

export const servicesUrl = (): string => globalThis.simulatedServices ?? `http://localhost:${port}`;
