/** A GraphQL document. Its type holds the variables; a schema reads the response. */
export type GqlDocument<Variables = Record<string, unknown>> = string & {
  readonly types?: (variables: Variables) => void;
};

/** Marks GraphQL documents for editors, and for the test that checks them against the backend's schema. */
export function gql<Variables = Record<string, never>>(
  parts: TemplateStringsArray,
  ...values: string[]
): GqlDocument<Variables> {
  return String.raw({ raw: parts }, ...values);
}

const TOKEN = /"""[\s\S]*?"""|"(?:\\.|[^"\\])*"|#.*|\w+|[^\s,]/g;
const BRACKETS: Record<string, number> = { '(': 1, '{': 1, '[': 1, ')': -1, '}': -1, ']': -1 };

/** The index after the bracket that closes the one at `start`. */
function skipBrackets(tokens: string[], start: number): number {
  let depth = 0;
  for (let at = start; at < tokens.length; at += 1) {
    depth += BRACKETS[tokens[at] ?? ''] ?? 0;
    if (depth === 0) return at + 1;
  }
  return tokens.length;
}

/** The first field of a document's first operation. It names a request better than the operation does. */
export function findFirstField(document: string): string | undefined {
  const tokens = (document.match(TOKEN) ?? []).filter(token => !token.startsWith('#'));
  let at = 0;
  while (tokens[at] === 'fragment') at = skipBrackets(tokens, tokens.indexOf('{', at));
  if (!/^(query|mutation|subscription|\{)$/.test(tokens[at] ?? '')) return undefined;
  // Variables and directives may contain braces, but only inside parentheses.
  while (at < tokens.length && tokens[at] !== '{')
    at = tokens[at] === '(' ? skipBrackets(tokens, at) : at + 1;
  const [name, colon, aliased] = tokens.slice(at + 1, at + 4);
  const field = colon === ':' ? aliased : name;
  return field && /^[A-Za-z_]\w*$/.test(field) ? field : undefined;
}
