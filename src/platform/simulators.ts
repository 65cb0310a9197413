import * as marker from 'simulators/present';

/** True in builds with simulated cards and services. */
export const withSimulators: boolean = marker.present === true;
