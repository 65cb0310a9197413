/**
 * The first multiplication creates a table for the curve, which takes phones longer than the rest of a payment. A
 * smaller table is ready in a third of the time, and hardly slows down the few multiplications of a payment. So the
 * curves, and libraries that multiply on them, must only be imported from this folder.
 */
export const TABLE_WIDTH = 4;
