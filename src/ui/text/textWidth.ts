/** Letters of Inter by their width, in parts of the size that they are set in. */
const WIDTHS: readonly (readonly [letters: RegExp, width: number])[] = [
  [/[fijlrtI1:.]/, 0.31],
  [/[mwMW]/, 0.9],
  [/[A-Z]/, 0.69],
];
const USUAL = 0.6;

/**
 * How wide an address is on one line, about. It has no spaces to break at, so its lines are planned before it is drawn.
 */
export const estimateWidth = (address: string, fontSize: number): number =>
  [...address].reduce(
    (sum, letter) => sum + (WIDTHS.find(([letters]) => letters.test(letter))?.[1] ?? USUAL) * fontSize,
    0,
  );

/** The last letter of a line may leave a gap, and ends are bolder than the rest. */
const SPARE = 1.04;

export const countLines = (address: string, fontSize: number, room: number): number =>
  Math.max(1, Math.ceil((estimateWidth(address, fontSize) * SPARE) / room));
