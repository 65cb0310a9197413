import type { Route } from '../server';

export const energyRentalRoutes: Route[] = [
  {
    method: 'POST',
    path: '/energy-rental/api/tronRent/*',
    // Tron's library is large: it is only loaded for whoever rents.
    answer: async request => (await import('./rental')).answerRental(request),
  },
];
