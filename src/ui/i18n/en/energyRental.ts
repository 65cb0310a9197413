export const energyRental = {};
