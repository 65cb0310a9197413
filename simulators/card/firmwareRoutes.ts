/*
 * Hands POST requests under /ota/api/ to one shared firmware service, which remembers challenges
 * between them.
 */
import type { Route } from '../services/server';
import { createFirmwareService } from './firmwareService';

const service = createFirmwareService();

export const firmwareRoutes: Route[] = [
  { method: 'POST', path: '/ota/api/*', answer: ({ path, body }) => service(path, body) },
];
