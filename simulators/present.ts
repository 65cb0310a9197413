/** Builds without the simulators get an empty module in place of this file, so `present` is undefined there. */
export const present = true;
