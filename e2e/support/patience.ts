import type { Page } from 'playwright-core';

/** As long as the application takes a press in the same place for the second half of a double press. */
const REST_MS = 600;
const SIZE = 62;

/** In the place of each press on the application, and invisible. Presses of a `Locator` wait until it has gone. */
export const JUST_PRESSED = '[data-just-pressed]';

/**
 * People wait until they have seen what their press did. So presses of a `Locator` leave the place that was just pressed alone
 * for a moment. Those of `page.mouse` don't: they are for people who press twice. A `dblclick` would do so beside the
 * application, and test nothing.
 */
export async function pressLikePeople(page: Page): Promise<void> {
  await page.addInitScript(
    ([restMs, size]) => {
      if (window !== top) return;
      const rest = ({ isTrusted, clientX, clientY }: MouseEvent) => {
        if (!isTrusted) return;
        const place = document.createElement('div');
        place.dataset.justPressed = '';
        const corner = `left:${clientX - size / 2}px;top:${clientY - size / 2}px`;
        place.style.cssText = `position:fixed;z-index:9999;width:${size}px;height:${size}px;${corner}`;
        document.documentElement.append(place);
        setTimeout(() => place.remove(), restMs);
      };
      addEventListener('click', rest, true);
    },
    [REST_MS, SIZE] as const,
  );
  const clear = () =>
    page.evaluate(places => {
      for (const place of document.querySelectorAll(places)) place.remove();
    }, JUST_PRESSED);
  const { mouse } = page;
  const { click, down, wheel } = mouse;
  mouse.click = async (...place) => {
    await clear();
    await click.apply(mouse, place);
  };
  mouse.down = async (...options) => {
    await clear();
    await down.apply(mouse, options);
  };
  mouse.wheel = async (...way) => {
    await clear();
    await wheel.apply(mouse, way);
  };
}
