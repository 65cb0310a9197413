/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310e6b617370612f5452414e53464552003045022100c0de8feebc1ae5438489c4308c721e4ff2faadcc367fe41c6d287948b2c601820220577e3e81f45d0840a5e97efb35e7d464e5ce74b0aa11fb470e5e86080db12188',
};
