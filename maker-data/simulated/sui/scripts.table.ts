/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310c7375692f5452414e5346455200003044022003c88cf3f7c7ab7a0a6b9ffb0d33ab443f0a16ae210f37a0ebb4a63f6393748802202e9c43e390fd11fe6ca137d12d968b430547dd930ab6d753d3e4513e4e1a3d27',
  TOKEN:
    '51534331097375692f544f4b454e00003044022070c4b21c0c17a4e3ab90240f1ca51045157b07a6f1f4f763d5c2ebd5511ea0c802204393e2ead9a2176ee23285b7abbaf50d80b5e2a83fb7572c35a615c0b85f853c',
};
