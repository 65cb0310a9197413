/** Finds layout errors that are easy to miss in a picture: texts that are cut off, broken words, untranslated texts. */
import type { Page } from 'playwright-core';
import { isEnglish } from './language';

interface Shown {
  text: string;
  /** "cut", "broken" with the word, "askew", or "over" another text; absent if it fits. */
  fault?: string;
}

/** Reads all visible texts. Runs in the page. */
function readTexts(): Shown[] {
  /** These scripts have no spaces, so lines may break inside what looks like a word. */
  const unspaced = /[\p{Script=Thai}\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}]/u;
  const isInSight = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const top = document.elementFromPoint(x + width / 2, y + height / 2);
    return width > 1 && !!top && (element.contains(top) || top.contains(element));
  };
  const findBroken = (node: Node) =>
    [...(node.textContent ?? '').matchAll(/\p{L}[\p{L}\p{M}]+/gu)].find(({ 0: word, index }) => {
      if (unspaced.test(word)) return false;
      const range = document.createRange();
      range.setStart(node, index);
      range.setEnd(node, index + word.length);
      return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1;
    })?.[0];
  /** A text that is centred on one line, but aligned to one side on two. */
  const isAskew = (element: Element) => {
    const own = getComputedStyle(element);
    const around = getComputedStyle(element.parentElement ?? element);
    const lines = element.getBoundingClientRect().height / Number.parseFloat(own.lineHeight);
    return (
      lines > 1.5 &&
      own.display !== 'inline' &&
      own.textAlign !== 'center' &&
      around.flexDirection === 'column' &&
      around.alignItems === 'center'
    );
  };
  const readRect = (element: Element, nodes: Node[]) => {
    // Text that is cut off can't overlap.
    if (getComputedStyle(element).overflowX !== 'visible') return element.getBoundingClientRect();
    const range = document.createRange();
    range.setStartBefore(nodes[0] as Node);
    range.setEndAfter(nodes.at(-1) as Node);
    return range.getBoundingClientRect();
  };
  const others: DOMRect[] = [];
  /** Over another text, or beyond the edge of the screen. */
  const isOver = (element: Element, nodes: Node[]) => {
    const rect = readRect(element, nodes);
    const isOnAnother = others.some(
      other =>
        Math.min(rect.right, other.right) - Math.max(rect.left, other.left) > 2 &&
        Math.min(rect.bottom, other.bottom) - Math.max(rect.top, other.top) > 6,
    );
    others.push(rect);
    return isOnAnother || rect.left < -1 || rect.right > innerWidth + 1;
  };
  return [...document.body.querySelectorAll<HTMLElement>('*')].flatMap(element => {
    const nodes = [...element.childNodes].filter(node => node.nodeType === 3 && node.textContent?.trim());
    if (!nodes.length || !isInSight(element)) return [];
    const text = element.textContent.trim();
    const isCut =
      getComputedStyle(element).overflowX !== 'visible' &&
      (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 4);
    const broken = nodes.map(findBroken).find(Boolean);
    const faults = [
      isCut && 'cut',
      broken && `broken "${broken}"`,
      isAskew(element) && 'askew',
      getComputedStyle(element).display !== 'inline' && isOver(element, nodes) && 'over',
    ];
    return [{ text, fault: faults.find(fault => typeof fault === 'string') }];
  });
}

/** One line per text with an error. Long codes and addresses may break. */
export async function findFaults(page: Page): Promise<string[]> {
  const texts = await page.evaluate(readTexts);
  return texts.flatMap(({ text, fault }) => {
    const told = fault ?? (isEnglish(text) ? 'English' : undefined);
    return told ? [`${told}: ${text}`] : [];
  });
}
