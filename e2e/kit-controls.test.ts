/*
 * Opens sections of a component gallery in a browser and checks sizes, names, positions and
 * reactions. Each test gets its page from openGallery, finds elements by role, text or test id,
 * then either measures them inside the page with evaluateAll or operates them and reads the result
 * back. The measuring tests collect the offenders in an array and compare it with an empty one, so
 * a failure prints what is wrong. The browser is closed once, after the last test.
 */
import { afterAll, expect, test } from 'vitest';
import { openGallery } from './support/gallery';
import { closeBrowser } from './support/phone';

afterAll(closeBrowser);

test.each(['Buttons', 'Controls', 'Inputs', 'Amounts', 'Headers', 'Overlays', 'Rows'])(
  'every control of the section %s has a name, and is large enough for a finger',
  async section => {
    const page = await openGallery(section);
    const controls = page.locator(
      'button, a, input, [role=button], [role=checkbox], [role=switch], [role=link]',
    );
    const faults = await controls.evaluateAll(elements =>
      elements.flatMap(element => {
        // A control counts as large as the box around itself and its descendants, because a child
        // may reach beyond its parent and still take the touch. A 24 pixel box with a child that
        // sticks out 10 pixels on both sides is 44 wide here.
        const boxes = [element, ...element.querySelectorAll('*')].map(part => part.getBoundingClientRect());
        const width = Math.max(...boxes.map(b => b.right)) - Math.min(...boxes.map(b => b.left));
        const height = Math.max(...boxes.map(b => b.bottom)) - Math.min(...boxes.map(b => b.top));
        const name = element.ariaLabel || element.textContent || element.getAttribute('placeholder');
        // An empty label falls through to the text and then to the placeholder. The limit of 43.5
        // lets a 44 pixel control pass when layout makes it a fraction smaller.
        return name && width >= 43.5 && height >= 43.5 ? [] : [`"${name}" ${width} × ${height}`];
      }),
    );
    // Without this, a section that renders nothing would pass, since no controls means no faults.
    expect(await controls.count()).toBeGreaterThan(5);
    expect(faults).toEqual([]);
  },
);

test('a title stands in the middle of the screen, whatever stands beside it', async () => {
  const page = await openGallery('Headers');
  const middles = await page.getByRole('heading').evaluateAll(titles =>
    titles.map(title => {
      const { left, right } = title.getBoundingClientRect();
      return Math.round((left + right) / 2);
    }),
  );
  expect(middles.length).toBeGreaterThan(5);
  // Equal middles collapse into one entry, so a single title that is off adds a second number. A
  // title from 60 to 330 has its middle at 195.
  expect(new Set(middles)).toEqual(new Set([195]));
});

test('on a narrow phone, rows cut no amount, and a name only after its network', async () => {
  const page = await openGallery('Rows', { width: 320, height: 568 });
  // Matches texts that begin like an amount, such as "0.5 ETH", and the one name that has to stay
  // whole. A number without a space after it is not matched.
  const cut = await page.getByText(/^(\$|Rp|\+|≈|[\d.,]+\s)|^Tether USD$/).evaluateAll(texts =>
    texts.flatMap(text => {
      const { left, right } = text.getBoundingClientRect();
      // Text that is cut has a scrollWidth beyond its clientWidth. Both are whole numbers, so one
      // pixel of difference may be mere rounding.
      const fits = text.scrollWidth <= text.clientWidth + 1 && left >= 0 && right <= innerWidth;
      return fits ? [] : [text.textContent];
    }),
  );
  expect(cut).toEqual([]);
});

test('switch, checkbox and toast react, and a loading view covers the page', async () => {
  const page = await openGallery('Controls');
  const toggle = page.getByRole('switch', { name: 'Switch', exact: true });
  await toggle.click();
  expect(await toggle.getAttribute('aria-checked')).toBe('false');
  // The switch and the small box show the same state: turning the switch off unticks the box, and
  // ticking the box below turns the switch on again.
  expect(await page.getByRole('checkbox', { name: 'Small box', exact: true }).isChecked()).toBe(false);
  // Next to the box, where a finger may also land.
  const box = await page.getByRole('checkbox', { name: 'Small box', exact: true }).boundingBox();
  // If the box had no position, the click would land outside the page at -8, -8 and the next check
  // would fail.
  await page.mouse.click((box?.x ?? 0) - 8, (box?.y ?? 0) - 8);
  expect(await toggle.getAttribute('aria-checked')).toBe('true');

  await page.getByRole('button', { name: 'Toast' }).click();
  await page.getByRole('status').getByText('Address copied').waitFor();

  await page.getByRole('button', { name: 'Load' }).click();
  await page.getByText('Restoring your wallet').waitFor();
  // Nothing is pressed to end the loading view or the toast; both have to go by themselves.
  await page.getByTestId('cmm_loading_view').waitFor({ state: 'detached' });
  await page.getByText('Address copied').waitFor({ state: 'detached' });
});

test('an amount typed in German is returned with a decimal point', async () => {
  const page = await openGallery('Inputs', { locale: 'de-DE' });
  const fee = page.getByTestId('fee_input');
  expect(await fee.inputValue()).toBe('1,5');
  await fee.fill('');
  // Typed key by key, so that the field judges each character as it comes. The dot becomes the
  // decimal comma, the later comma is dropped, and 7 joins the decimals: 1234,057.
  await fee.pressSequentially('1234.05,7');
  expect(await fee.inputValue()).toBe('1234,057');
  expect(await page.getByTestId('fee_value').textContent()).toBe('1234.057');

  await page.getByRole('button', { name: 'MAX' }).click();
  const amount = page.getByTestId('amount_text_input');
  expect(await amount.inputValue()).toBe('1234567,12345678');
  // With the caret at the start, the leading digits of a long number are in view. That is why End
  // is pressed before Backspace, which then removes the final 8.
  expect(await amount.evaluate((input: HTMLInputElement) => input.selectionStart)).toBe(0);
  await amount.press('End');
  await amount.press('Backspace');
  expect(await page.getByTestId('amount_value').textContent()).toBe('1234567.1234567');
});

test('Arabic is laid out from right to left', async () => {
  const page = await openGallery('Headers&language=ar');
  expect(await page.locator('html').getAttribute('dir')).toBe('rtl');
  const back = await page.getByRole('button', { name: 'رجوع' }).first().boundingBox();
  // 195 is the middle of the screen, so the left edge of the back button has to lie in the right
  // half.
  expect(back?.x).toBeGreaterThan(195);
  await page.getByRole('button', { name: 'رجوع' }).first().click();
  await page.getByText('Pressed: back').waitFor();
});
