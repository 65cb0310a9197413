import { expect, test } from 'vitest';
import { type Case, findNotice, NOTICES } from './notices.table';

const BOTH = [false, true];
const VALUES: { readonly [Name in keyof Case]: readonly Case[Name][] } = {
  is: ['unclear', 'relayed', 'sent', 'mined', 'failed', 'refused', 'replaced', 'spedUp'],
  readAs: [undefined, 'open', 'replaced', 'beside', 'sent'],
  next: ['open', 'replaced', 'beside'],
  ...{ isOnItsPage: BOTH, isLeftAlone: BOTH, paysNobody: BOTH, isOld: BOTH },
  ...{ hasRival: BOTH, wasReplaced: BOTH, isYesOld: BOTH, maySetFree: BOTH },
};
const cases = Object.entries(VALUES).reduce<Partial<Case>[]>(
  (known, [name, values]) => known.flatMap(one => values.map(value => ({ ...one, [name]: value }))),
  [{}],
) as Case[];

test('each row says what no row before it does, and the person hears of all that may arrive', () => {
  const used = new Set<unknown>();
  for (const one of cases) {
    const row = NOTICES.findIndex(({ says: _, ...wanted }) =>
      Object.entries(wanted).every(([name, value]) =>
        [value].flat().includes(one[name as keyof Case] as never),
      ),
    );
    used.add(row);
    expect(findNotice(one)).toBe(NOTICES[row]?.says);
  }
  expect([...used].sort((a, b) => Number(a) - Number(b))).toEqual(NOTICES.map((_, at) => at));
});
