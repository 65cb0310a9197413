export const bankRamp = {};
