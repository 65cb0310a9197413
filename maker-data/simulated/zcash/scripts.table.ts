/**
 * Each signing script with the signature that the card checks.
 * Written by simulators/card/maker/make.ts, and signed by the maker of the simulated cards.
 */
export const scripts = {
  TRANSFER:
    '515343310e7a636173682f5452414e534645520000304402202fe27aa5f113b94b0c6afaf3bc140687123a89fc57d3ead9271064913b2054b602206e74a0a68eec66a5ed95a923a628fea73f26246b5fd3f286e0cbda5c3707230e',
  TRANSFER_V5:
    '51534331117a636173682f5452414e534645525f56350000304402202b30168d2df5f51372ff194d8ac5f5f2abe1b930aecc7c20c9335e545d1f6fa8022069c4401588f0ec91886f6537a239756e875d948d3ba299fe0a60b5b34208b9a3',
};
