/** Creates tables of constants from their names. */

/** Every value equals its name. */
export function named<const N extends string>(names: readonly N[]): { readonly [K in N]: K } {
  return Object.fromEntries(names.map(name => [name, name])) as { [K in N]: K };
}

/** Every value is its name in lower case. */
export function lowerCased<const N extends string>(names: readonly N[]): { readonly [K in N]: Lowercase<K> } {
  return Object.fromEntries(names.map(name => [name, name.toLowerCase()])) as { [K in N]: Lowercase<K> };
}
