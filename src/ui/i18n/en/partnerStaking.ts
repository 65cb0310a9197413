export const partnerStaking = {};
