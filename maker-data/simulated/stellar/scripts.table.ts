/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '51534331107374656c6c61722f5452414e53464552003045022100891a2d9c1ae208b0d8cca418130b0bc78e96424ff628c58e6c8ed5f56079b25602200be60012b552e0b68ee7f77412581eed19bc648c52f56a4e4435d99db777a4a3',
};
