/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310e6170746f732f5452414e534645520000304402204e0eca5a26edd8f365f8b28878be4e044f8a2334de1ca51256cece8313ca3a4302202d2a322e78e8e9a722d033e57713bb89aedaf6bf3b30a5d72aa2a90a36072e05',
};
