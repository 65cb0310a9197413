/** What the next confirmation says of an earlier payment, and why. The first row that fits wins. */
import type { Fate, SignedPayment } from './paymentFacts';
import type { Verdict } from './verdict';

/** Their texts: `tx_des_earlierBeside` (both can arrive), `…Replaced` (only one of the two), `…Open` (wait), `…Sent` (it has arrived). */
export type Notice = Fate | 'sent';

/** An earlier payment, as the next one finds it. */
export interface Case {
  is: Verdict['is'];
  /** What the person last read of it. */
  readAs: SignedPayment['readAs'];
  /** Its own page will tell. Of an unclear one, that counts for five minutes from its signature. */
  isOnItsPage: boolean;
  /** The next one is a "Speed up" that repeats it, or that leaves an unclear one alone. */
  isLeftAlone: boolean;
  /** Once the network has it, there is nothing to tell. */
  paysNobody: boolean;
  /** What an unclear one means for the next: that takes its place (replaced), has to wait (open), or goes its own way (beside). */
  next: Fate | undefined;
  /** Another one had its place before, and was dropped since: the person has paid in place of it already. */
  wasReplaced: boolean;
  /** A relay said yes more than half an hour ago: it has dropped it by now. */
  isYesOld: boolean;
  /**
   * The next one takes the place of an unclear payment that held it up at the relay. Or the same sheet names an unclear one with
   * the same number and recipient: people take the two for one.
   */
  maySetFree: boolean;
}

/** What a row leaves out may be anything. */
type Row = {
  readonly [Name in keyof Case]?: Case[Name] extends boolean ? boolean : readonly Case[Name][];
} & {
  /** Nothing, if it is left out. */
  readonly says?: Notice;
};

export const NOTICES: readonly Row[] = [
  { isOnItsPage: true },
  { isLeftAlone: true },
  { is: ['unclear'], next: ['open'], says: 'open' },
  { is: ['unclear'], next: ['replaced'], wasReplaced: true },
  { is: ['unclear'], next: ['replaced'], says: 'replaced' },
  { is: ['unclear'], says: 'beside' },
  { paysNobody: true },
  { is: ['relayed'], readAs: ['sent', 'beside'], isYesOld: true },
  { is: ['relayed'], readAs: ['sent'], maySetFree: false },
  { is: ['relayed'], says: 'beside' },
  { is: ['sent', 'mined'], readAs: ['sent'] },
  { is: ['sent', 'mined'], says: 'sent' },
  { is: ['failed', 'refused', 'replaced', 'spedUp'] },
];

export function findNotice(found: Case): Notice | undefined {
  const fits = (row: Row) =>
    Object.entries(row).every(([name, wanted]) => {
      const value = found[name as keyof Case];
      return name === 'says' || (Array.isArray(wanted) ? wanted.includes(value) : wanted === value);
    });
  return NOTICES.find(fits)?.says;
}
