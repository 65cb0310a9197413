/** Runs the simulated services on their own: `npm run simulators`. */
import { routes } from './services/routes';
import { startServices } from './services/server';

const services = await startServices(routes, Number(process.env.SIMULATORS_PORT ?? 9526));
console.log(`Simulated services: ${services.url}`);
console.log('A wallet with money in it: restore the phrase of eleven times "abandon" and then "about".');
