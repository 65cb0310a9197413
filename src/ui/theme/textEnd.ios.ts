/** iOS swaps left and right by itself in right-to-left languages. */
export const textEnd = () => 'right' as const;
