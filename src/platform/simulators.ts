import * as marker from 'simulators/present';

/** True in a build that talks to simulated cards and services. */
export const withSimulators: boolean = marker.present === true;
