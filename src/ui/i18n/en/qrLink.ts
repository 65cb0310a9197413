export const qrLink = {};
