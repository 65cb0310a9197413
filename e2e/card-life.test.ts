/** The later life of cards that are held to the phone: new firmware, backups, passwords, another primary card, the end. */
import type { Page } from 'playwright-core';
import type { CommandName } from 'simulators/card/commandNames';
import type { CardState } from 'simulators/card/state';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, pressButton, shownText } from './support/phone';
import { addSetUpCard } from './support/setUpCard';

const PRIMARY = 'QDR0000001';
const BACKUP = 'QDR0000002';
const LATE = 'QDR0000003';

afterAll(closeBrowser);

const picture = async (page: Page, name: string) => {
  const folder = process.env.PICTURES;
  if (!folder) return;
  await page.waitForTimeout(500);
  await page.screenshot({ path: `${folder}/${name}.png`, clip: { x: 0, y: 0, width: 390, height: 844 } });
};

const press = (page: Page, words: string) => shownText(page, words).click();

const readCard = (page: Page, cardId: string): Promise<CardState | undefined> =>
  page.evaluate(id => globalThis.cardsAround?.get(id).state, cardId);

const lay = (page: Page, cardId: string) => page.evaluate(id => globalThis.cardsAround?.hold(id), cardId);

/** Lays a card on the phone that is asked for. */
async function hold(page: Page, cardId: string): Promise<void> {
  await page.getByText('Hold your card to the phone').waitFor();
  await lay(page, cardId);
}

/** The card is gone when it has done this, and nobody has heard of it. Then it is held once more. */
async function holdTwice(page: Page, cardId: string, command: CommandName, again: () => Promise<void>) {
  await page.evaluate(
    ([id, lost]) => {
      const card = globalThis.cardsAround?.get(id);
      if (!card) return;
      card.interfere = name => {
        if (name !== lost) return undefined;
        card.interfere = undefined;
        globalThis.cardsAround?.takeAway();
        return 'lost after';
      };
    },
    [cardId, command] as const,
  );
  await hold(page, cardId);
  await pressButton(page, 'Got it');
  await page.waitForTimeout(500);
  await again();
  await hold(page, cardId);
}

async function openCardSettings(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await press(page, 'Card settings');
}

test('a set of cards through the years', async () => {
  const phone = await openPhone(inject('appUrl'), { width: 900 });
  const { page } = phone;
  const coins = [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }];
  await addSetUpCard(page, coins, { model: 'Ro', cardIds: [PRIMARY, BACKUP] });
  await page.waitForFunction(() => !!globalThis.cardsAround);
  await page.evaluate(late => void globalThis.cardsAround?.add('Ro', { cardId: late }), LATE);
  await openCardSettings(page);
  await picture(page, 'settings');

  // A backup card comes later. It has taken the wallet, and is gone before it can say so.
  await press(page, 'Add a backup card');
  await picture(page, 'backup-1');
  await press(page, 'Hold the new card to the phone');
  await hold(page, LATE);
  await shownText(page, LATE).waitFor();
  await press(page, 'Next');
  await picture(page, 'backup-2');
  await press(page, 'Hold the card to the phone');
  await hold(page, PRIMARY);
  await shownText(page, 'Take your backup card').waitFor();
  await picture(page, 'backup-3');
  await press(page, 'Hold the card to the phone');
  await holdTwice(page, LATE, 'IMPORT_BACKUP', () => press(page, 'Hold the card to the phone'));
  await shownText(page, 'Your backup card is ready').waitFor();
  expect((await readCard(page, LATE))?.main).toEqual((await readCard(page, PRIMARY))?.main);
  await phone.close();
});
