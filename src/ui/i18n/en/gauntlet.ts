export const gauntlet = {};
