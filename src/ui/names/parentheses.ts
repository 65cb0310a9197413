/** A name without what stands in parentheses: "USD Coin (Solana)" is "USD Coin". */
export function removeParentheses(text: string): string {
  if (!text.includes('(') || !text.includes(')')) return text;
  return text.replace(/\([^)]*\)/g, '').trim();
}

/**
 * What stands in the first pair of parentheses, such as the code in "California (CA)". Pairs with a parenthesis or
 * "^" inside are passed over; an empty first pair holds nothing.
 */
export function extractParenthesesContent(text: string): string | null {
  return /\(([^()^]*)\)/.exec(text)?.[1] || null;
}
