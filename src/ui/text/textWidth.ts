/** The width of letters in Inter, relative to the font size. */
const WIDTHS: readonly (readonly [letters: RegExp, width: number])[] = [
  // Direction marks, and those that prevent a line break.
  [/[\u200e\u200f\u2060\u2066-\u2069]/, 0],
  [/[fijlrtI1:.,\s]/, 0.31],
  [/[mwMW]/, 0.9],
  [/[A-Z]/, 0.69],
  [/[\u3040-\u9fff\uac00-\ud7af]/, 1],
];
const USUAL = 0.6;

/** Estimates the width of an address, whose line breaks must be calculated before rendering. */
export const estimateWidth = (address: string, fontSize: number): number =>
  [...address].reduce(
    (sum, letter) => sum + (WIDTHS.find(([letters]) => letters.test(letter))?.[1] ?? USUAL) * fontSize,
    0,
  );

/** All digits of an amount have the same width (`tabular`), and it's usually bold. */
const DIGIT = 0.65;
const SPARE_OF_AMOUNTS = 1.06;

export const estimateAmountWidth = (amount: string, fontSize: number): number =>
  SPARE_OF_AMOUNTS *
  (estimateWidth(amount.replace(/\d/g, ''), fontSize) + amount.replace(/\D/g, '').length * DIGIT * fontSize);

/** For the gap at the end of a line, and for the bold ends. */
const SPARE = 1.04;

/** An address breaks anywhere. In a message, a word that doesn't fit in the rest of its line begins the next one. */
export function countLines(text: string, fontSize: number, room: number): number {
  let end = 0;
  for (const word of text.split(/(?= )/)) {
    const length = (estimateWidth(word, fontSize) * SPARE) / room;
    const line = Math.ceil(end);
    end = (length > line - end ? line : end) + length;
  }
  return Math.ceil(end);
}
