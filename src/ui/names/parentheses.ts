/** Removes text in parentheses: "USD Coin (Solana)" becomes "USD Coin". */
export function removeParentheses(text: string): string {
  if (!text.includes('(') || !text.includes(')')) return text;
  return text.replace(/\([^)]*\)/g, '').trim();
}

/**
 * Returns the text in the first parentheses, for example the code in "California (CA)". Skips those that
 * contain "^" or another parenthesis. Null if they are empty.
 */
export function extractParenthesesContent(text: string): string | null {
  return /\(([^()^]*)\)/.exec(text)?.[1] || null;
}
