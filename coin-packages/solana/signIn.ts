/** The message that a user signs to log in to an application (Sign In With Solana). */
export interface SignInInput {
  domain?: string;
  address?: string;
  statement?: string;
  uri?: string;
  version?: string;
  chainId?: string;
  nonce?: string;
  issuedAt?: string;
  expirationTime?: string;
  notBefore?: string;
  requestId?: string;
  resources?: readonly string[];
}

/**
 * The order of the rows is the order of the lines in the text. It has to stay, since a verifier
 * rebuilds the same text to check the signature.
 */
const FIELDS: readonly [name: string, field: Exclude<keyof SignInInput, 'resources'>][] = [
  ['URI', 'uri'],
  ['Version', 'version'],
  ['Chain ID', 'chainId'],
  ['Nonce', 'nonce'],
  ['Issued At', 'issuedAt'],
  ['Expiration Time', 'expirationTime'],
  ['Not Before', 'notBefore'],
  ['Request ID', 'requestId'],
];

export function createSignInMessageText(input: SignInInput): string {
  const { domain, address, statement, resources } = input;
  // Missing and empty fields yield no line at all.
  const fields = FIELDS.flatMap(([name, field]) => (input[field] ? `${name}: ${input[field]}` : []));
  // An empty list still produces the heading, unlike a missing one.
  if (resources) fields.push('Resources:', ...resources.map(resource => `- ${resource}`));
  const parts = [`${domain} wants you to sign in with your Solana account:\n${address}`];
  if (statement) parts.push(statement);
  if (fields.length) parts.push(fields.join('\n'));
  // Blank lines separate the heading, the statement and the block of fields; absent parts leave no
  // gap.
  return parts.join('\n\n');
}
