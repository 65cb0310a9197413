import { prefixOf } from './shortenAddress';

/** Shorter ones, like account names, are read as they are. */
const ADDRESS = /([\w-]{16,})/;

const PER_LINE = 6;

/** Groups of four characters, as people compare them. "0x" stands with the first, a longer prefix by itself. */
export const toGroups = (address: string): string[] =>
  address.split(ADDRESS).flatMap((part, index) => {
    if (index % 2 === 0) return part ? [part] : [];
    const prefix = prefixOf(part);
    const groups = part.slice(prefix.length).match(/(?:^0x)?.{1,4}/g) ?? [];
    return prefix ? [prefix, ...groups] : groups;
  });

/** What stands before a group: nothing but the first begins without it. */
export const gapBefore = (index: number): string => (index === 0 ? '' : index % PER_LINE ? ' ' : '\n');

/** An address in the lines in which it's shown everywhere. */
export const toAddressLines = (address: string): string[] =>
  toGroups(address)
    .map((group, index) => gapBefore(index) + group)
    .join('')
    .split('\n');
