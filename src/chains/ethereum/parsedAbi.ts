import { Interface, type InterfaceAbi } from 'ethers';

const parsed = new Map<InterfaceAbi, Interface>();

/**
 * Parses an ABI only once. Contracts that get the unparsed table parse it each time, which takes longer than the call.
 */
export function parseAbi(table: InterfaceAbi): Interface {
  const known = parsed.get(table) ?? Interface.from(table);
  parsed.set(table, known);
  return known;
}
