/** The partner behind the bank ramp takes nobody new from here on. */
export const BRIDGE_XYZ_SERVICE_END_TIME = '2026-06-15T00:00:00+08:00';

export const isBridgeXyzServiceActive = (): boolean => Date.now() < Date.parse(BRIDGE_XYZ_SERVICE_END_TIME);
