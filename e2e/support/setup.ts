/** Runs before all tests: makes a browser build with the simulators, and starts the simulated services. */
import assert from 'node:assert/strict';
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { simulatedSettings } from 'simulators/settings';
import type { TestProject } from 'vitest/node';
import { SECOND } from '@/utils/time';
import { buildWeb } from '../../tools/webBuild';
import { serveFolder } from '../../tools/webServer';

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
    servicesUrl: string;
  }
}

/** Without the reasons of refusals, tests would pass or fail for another one. */
async function requireReasons(servicesUrl: string) {
  const reply = await fetch(`${servicesUrl}/swap`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      'x-api-key': simulatedSettings.mrvSwapToken,
      'x-app-version': '1',
    },
    body: JSON.stringify({ query: '{ getAllowanceInfoV2(arg: { quoteIds: ["unknown"] }) { provider } }' }),
  });
  assert.match(await reply.text(), /Quote not found/);
}

export default async function setup(project: TestProject) {
  const services = await startServices(routes, 0, undefined, 4 * SECOND);
  await requireReasons(services.url);
  const server = await serveFolder(buildWeb({ simulators: true }));
  project.provide('appUrl', server.url);
  project.provide('servicesUrl', services.url);
  return async () => {
    server.close();
    await services.close();
  };
}
