/** Resolves to nothing in a build made without the simulators: that is how such a build knows what it is. */
export const present = true;
