/** Before the first road: one browser build with the simulators, served for all of them. */
import type { TestProject } from 'vitest/node';
import { buildWeb } from '../../tools/webBuild';
import { serveFolder } from '../../tools/webServer';

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
  }
}

export default async function setup(project: TestProject) {
  const server = await serveFolder(buildWeb({ simulators: true }));
  project.provide('appUrl', server.url);
  return () => server.close();
}
