/*
 * Tries the table of notices on every combination of the values below, to find rows that can never
 * win and unclear payments that are passed over.
 */
import { expect, test } from 'vitest';
import { type Case, findNotice, NOTICES } from './notices.table';

const BOTH = [false, true];
const VALUES: { readonly [Name in keyof Case]: readonly Case[Name][] } = {
  is: ['unclear', 'relayed', 'sent', 'mined', 'failed', 'refused', 'replaced', 'spedUp'],
  readAs: [undefined, 'open', 'replaced', 'beside', 'sent'],
  next: ['open', 'replaced', 'beside'],
  ...{ isOnItsPage: BOTH, isLeftAlone: BOTH, paysNobody: BOTH },
  ...{ wasReplaced: BOTH, isYesOld: BOTH, maySetFree: BOTH },
};
/**
 * Builds the product of all lists, one property at a time: 8 × 5 × 3 × 2 for each of six flags
 * makes 7,680 cases.
 */
const cases = Object.entries(VALUES).reduce<Partial<Case>[]>(
  (known, [name, values]) => known.flatMap(one => values.map(value => ({ ...one, [name]: value }))),
  [{}],
) as Case[];

test('each row says what no row before it does', () => {
  const used = new Set<unknown>();
  for (const one of cases) {
    // Finds the winning row independently of `findNotice`, so that the two can be compared.
    const row = NOTICES.findIndex(({ says: _, ...wanted }) =>
      Object.entries(wanted).every(([name, value]) =>
        [value].flat().includes(one[name as keyof Case] as never),
      ),
    );
    used.add(row);
    expect(findNotice(one)).toBe(NOTICES[row]?.says);
  }
  // A row hidden by earlier ones would be missing here, and a case that fits no row would add -1.
  expect([...used].sort((a, b) => Number(a) - Number(b))).toEqual(NOTICES.map((_, at) => at));
});

test('the sheet says of an unclear payment what is noted for the next one: whoever isn’t told that both can arrive pays twice', () => {
  for (const one of cases.filter(({ is }) => is === 'unclear')) {
    const isToldElsewhere = one.isOnItsPage || one.isLeftAlone;
    const isKnown = one.wasReplaced && one.next === 'replaced';
    expect(findNotice(one)).toBe(isToldElsewhere || isKnown ? undefined : one.next);
  }
});
