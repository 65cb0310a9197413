/** Tables of names whose texts follow from the names themselves. */

/** Every name stands for itself. */
export function named<const N extends string>(names: readonly N[]): { readonly [K in N]: K } {
  return Object.fromEntries(names.map(name => [name, name])) as { [K in N]: K };
}

/** Every name stands for its own text in lower case. */
export function lowerCased<const N extends string>(names: readonly N[]): { readonly [K in N]: Lowercase<K> } {
  return Object.fromEntries(names.map(name => [name, name.toLowerCase()])) as { [K in N]: Lowercase<K> };
}
