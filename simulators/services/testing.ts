import { controlServices, type ServicesControl } from './control';
import { routes } from './routes';
import { type Messenger, startServices } from './server';

/** Starts separate services for one test file, and points the application in this process to them. */
export async function startTestServices(
  carry?: Messenger,
): Promise<ServicesControl & { close(): Promise<void> }> {
  const { url, close } = await startServices(routes, 0, carry);
  globalThis.simulatedServices = url;
  return { ...controlServices(url), close };
}
