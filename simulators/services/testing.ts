import { controlServices, type ServicesControl } from './control';
import { routes } from './routes';
import { type Messenger, startServices } from './server';

/** Starts separate services for one test file, and points the application in this process to them. */
export async function startTestServices(
  carry?: Messenger,
  behind?: number,
): Promise<ServicesControl & { close(): Promise<void> }> {
  const { url, close } = await startServices(routes, 0, carry, behind);
  globalThis.simulatedServices = url;
  return { ...controlServices(url), close };
}
