export const doppler = {};
