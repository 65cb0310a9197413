/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  SEND: '515343310e63727970746f6f72672f53454e4400003044022078d9f223fad7f6f24bf4e1185e7fd6deb29648db0bf5bfe1a3625062392da722022061035d750a3a875d42d2880bf7e9718f3dcbf7d28017dec7d0a7afc10a04f539',
};
