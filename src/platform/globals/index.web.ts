/** A browser has everything that libraries look for. */
export {};
