/** Phones turn left and right around by themselves where people read from the right. */
export const textEnd = 'right';
