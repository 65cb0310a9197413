/*
 * Turns what a simulated card displays into page elements for the panel. `drawDisplay` looks up a
 * drawing by the display's `kind`, and the mapped type of the table makes the compiler demand one
 * for each kind, so a new kind of screen needs an entry here.
 */
import type { Display } from '../screen';
import { element } from './element';

const line = (text: string, className = '') => element('p', { className }, text);

const progress = ({ number, count }: { number: number; count: number }) =>
  line(`Number ${number} of ${count}`, 'small');

const list = (items: string[], className: string) =>
  element('ol', { className }, ...items.map(item => element('li', {}, item)));

/** Draws each kind of screen. */
const drawings: { [K in Display['kind']]: (display: Extract<Display, { kind: K }>) => HTMLElement[] } = {
  ready: ({ lines = ['Ready'] }) => lines.map(text => line(text)),
  phrase: ({ words }) => [list(words, 'words')],
  question: ({ title, lines }) => [line(title, 'title'), ...lines.map(text => line(text))],
  // A dot stands in while nothing has been typed, so that the title line keeps its height.
  boxes: display => [progress(display), line(display.typed || '·', 'title'), list(display.digits, 'boxes')],
  word: display => [progress(display), line(display.typed, 'title'), line('Right? Press ●')],
  wrongWord: display => [progress(display), line(display.typed, 'title'), line('There is no such number')],
  updating: () => [line('Updating …')],
};

export const drawDisplay = (display: Display): HTMLElement[] =>
  (drawings[display.kind] as (display: Display) => HTMLElement[])(display);
