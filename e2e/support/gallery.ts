/** The gallery of the user interface's components. */
import { expect, inject, onTestFinished } from 'vitest';
import { openPhone, type PhoneOptions } from './phone';

/** Opens a section. The test fails if anything in it throws. */
export async function openGallery(section: string, options?: PhoneOptions) {
  const phone = await openPhone(`${inject('appUrl')}/gallery?section=${section}`, options);
  // Not an `afterEach` here: test files share what is loaded, so only the first one would have it.
  onTestFinished(async () => {
    await phone.close();
    expect(phone.errors).toEqual([]);
  });
  await phone.page.getByTestId(section.replace(/&.*/, '')).waitFor();
  return phone.page;
}
