/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '5153433110686f72697a656e2f5452414e53464552003045022100c8a01a46b598f06c1096ab02ea043ba999691ceb109b21d5ce70d795e26dfb4a02204f97f95ad214b618683b246fb26eceb081685280770b3e5742ae441a03c88e9d',
};
