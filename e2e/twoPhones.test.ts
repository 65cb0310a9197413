/** One card and two phones: it takes one Bluetooth link at a time. */
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { closeBrowser, openPhone, openTab, press } from './support/phone';
import { addSetUpCard, chooseModel } from './support/setUpCard';
import { shareCard } from './support/sharedCard';

const CARD = 'QDU0000001';

afterAll(closeBrowser);

test('a phone finds the card once the other one has let it go', async () => {
  const [old, fresh] = await Promise.all([openPhone(inject('appUrl')), openPhone(inject('appUrl'))]);
  await addSetUpCard(old.page, [{ coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' }]);
  await old.page.waitForFunction(() => !!globalThis.cardsAround);
  const card = await shareCard(CARD, old.page, fresh.page);
  await openTab(old.page, 'Settings');
  await press(old.page, 'Card settings');
  await press(old.page, 'Paired phones');
  await expect.poll(() => card.isConnected).toBe(true);
  await press(fresh.page, 'I have a card');
  await chooseModel(fresh.page, 'Uvo');
  const found = fresh.page.getByRole('button', { name: /^Quendalion QD/ });
  await fresh.page.waitForTimeout(2000);
  expect(await found.count()).toBe(0);
  await old.page.reload();
  await found.waitFor();
});
