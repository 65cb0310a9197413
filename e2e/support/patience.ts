import type { Page } from 'playwright-core';

/** As long as the application keeps a press in the same place for the second half of a double press. */
const REST_MS = 600;
const SIZE = 62;

/** Lies in the place of each press on the application, and can't be seen. */
export const JUST_PRESSED = '[data-just-pressed]';

/**
 * People wait until they have seen what their press did. So what a `Locator` presses next in that place has to wait, too. For
 * presses of `page.mouse`, nothing lies there: they are for people who press twice. A `dblclick` would test nothing.
 */
export async function pressLikePeople(page: Page): Promise<void> {
  await page.addInitScript(
    ([restMs, size]) => {
      if (window !== top) return;
      const rest = ({ isTrusted, clientX, clientY }: PointerEvent) => {
        if (!isTrusted) return;
        const place = document.createElement('div');
        place.dataset.justPressed = '';
        const corner = `left:${clientX - size / 2}px;top:${clientY - size / 2}px`;
        place.style.cssText = `position:fixed;z-index:9999;width:${size}px;height:${size}px;${corner}`;
        // A `Locator` doesn't move the mouse to where something else lies.
        place.addEventListener('pointermove', () => place.remove());
        document.documentElement.append(place);
        setTimeout(() => place.remove(), restMs);
      };
      // A button that isn't ready yet gets no click.
      addEventListener('pointerup', rest, true);
    },
    [REST_MS, SIZE] as const,
  );
}
