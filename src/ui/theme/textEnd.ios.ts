/** Here, left and right turn around by themselves where people read from the right. */
export const textEnd = () => 'right' as const;
