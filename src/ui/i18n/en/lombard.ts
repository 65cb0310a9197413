export const lombard = {};
