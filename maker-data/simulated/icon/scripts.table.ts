/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310d69636f6e2f5452414e53464552003045022100c930475490ce1c51000f58a94acbb12caaac5fce8b9d37df15a6edbb931cd34802206788a517036816db607635f86fb5448642cfe5644b280b1897dd4b78099a5495',
};
