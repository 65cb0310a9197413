/**
 * The first multiplication after a start makes a table of the curve, which takes a phone's script engine longer than all
 * else of a payment. A smaller one is there in a third of the time, and the few multiplications of a payment hardly
 * notice. So nothing else imports the curves, nor what multiplies on them.
 */
export const TABLE_WIDTH = 4;
