/** Runs before all tests: makes a browser build with the simulators, and starts the simulated services. */
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import type { TestProject } from 'vitest/node';
import { buildWeb } from '../../tools/webBuild';
import { serveFolder } from '../../tools/webServer';

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
    servicesUrl: string;
  }
}

export default async function setup(project: TestProject) {
  const services = await startServices(routes);
  const server = await serveFolder(buildWeb({ simulators: true }));
  project.provide('appUrl', server.url);
  project.provide('servicesUrl', services.url);
  return async () => {
    server.close();
    await services.close();
  };
}
