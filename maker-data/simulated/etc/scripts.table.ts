/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310c6574632f5452414e53464552003045022100974608a75cc7f7bac5d8f690ac90ed1e7a0ce4d947695ff16197d0df70ba4cc502206c9241f70cbd34b3f83603c920fa28a78b43e028d26d44ca847e01faea49a486',
};
