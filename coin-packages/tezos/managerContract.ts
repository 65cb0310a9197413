/**
 * The network takes no new account without code. This is its own "manager.tz", which it has given to those that had none:
 * everybody may pay in, and only the manager can have it do something.
 *
 *   parameter (or (lambda %do unit (list operation)) (unit %default));
 *   storage key_hash;
 *   code {{{DUP; CAR; DIP {CDR}}};
 *     IF_LEFT {
 *       PUSH mutez 0; AMOUNT; {{COMPARE; EQ}; IF {} {{UNIT; FAILWITH}}};
 *       {DIP {DUP}; SWAP}; IMPLICIT_ACCOUNT; ADDRESS; SENDER; {{COMPARE; EQ}; IF {} {{UNIT; FAILWITH}}};
 *       UNIT; EXEC; PAIR
 *     } {DROP; NIL operation; PAIR}}
 */
import { encode, withLength } from './micheline';

const CODE =
  '02000000c105000764085e036c055f036d0000000325646f046c000000082564656661756c740501035d05020200000095020000001202' +
  '0000000d03210316051f02000000020317072e020000006a0743036a00000313020000001e020000000403190325072c02000000000200' +
  '0000090200000004034f0327020000000b051f02000000020321034c031e03540348020000001e020000000403190325072c0200000000' +
  '02000000090200000004034f0327034f0326034202000000080320053d036d0342';

/** The code, and the manager that it is to remember. */
export const managerScript = (manager: string): string =>
  withLength(CODE) + withLength(encode({ string: manager }));
