import { Interface, type InterfaceAbi } from 'ethers';

const parsed = new Map<InterfaceAbi, Interface>();

/** Of the tables of ABIs. A contract that gets the table itself reads it anew, which takes longer than its call. */
export function parseAbi(table: InterfaceAbi): Interface {
  const known = parsed.get(table) ?? Interface.from(table);
  parsed.set(table, known);
  return known;
}
