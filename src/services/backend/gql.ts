/** A GraphQL document as text. Its type tells what it takes; what it answers is for a schema to read. */
export type GqlDocument<Variables = Record<string, unknown>> = string & {
  readonly types?: (variables: Variables) => void;
};

/** Marks a document, for editors and for the test that holds every document against the backend's schema. */
export function gql<Variables = Record<string, never>>(
  parts: TemplateStringsArray,
  ...values: string[]
): GqlDocument<Variables> {
  return String.raw({ raw: parts }, ...values);
}

const TOKEN = /"""[\s\S]*?"""|"(?:\\.|[^"\\])*"|#.*|\w+|[^\s,]/g;
const BRACKETS: Record<string, number> = { '(': 1, '{': 1, '[': 1, ')': -1, '}': -1, ']': -1 };

/** Where the text after the bracket pair goes on that opens at `start`. */
function skipBrackets(tokens: string[], start: number): number {
  let depth = 0;
  for (let at = start; at < tokens.length; at += 1) {
    depth += BRACKETS[tokens[at] ?? ''] ?? 0;
    if (depth === 0) return at + 1;
  }
  return tokens.length;
}

/** The first field that a document's first operation asks for: it names a request better than the operation does. */
export function findFirstField(document: string): string | undefined {
  const tokens = (document.match(TOKEN) ?? []).filter(token => !token.startsWith('#'));
  let at = 0;
  while (tokens[at] === 'fragment') at = skipBrackets(tokens, tokens.indexOf('{', at));
  if (!/^(query|mutation|subscription|\{)$/.test(tokens[at] ?? '')) return undefined;
  // Variables and directives may hold braces of their own, but only inside of their parentheses.
  while (at < tokens.length && tokens[at] !== '{')
    at = tokens[at] === '(' ? skipBrackets(tokens, at) : at + 1;
  const [name, colon, aliased] = tokens.slice(at + 1, at + 4);
  const field = colon === ':' ? aliased : name;
  return field && /^[A-Za-z_]\w*$/.test(field) ? field : undefined;
}
