import { controlServices, type ServicesControl } from './control';
import { routes } from './routes';
import { type Messenger, startServices } from './server';

/** Services of its own for one test file. The application in this process asks them from now on. */
export async function startTestServices(
  carry?: Messenger,
): Promise<ServicesControl & { close(): Promise<void> }> {
  const { url, close } = await startServices(routes, 0, carry);
  globalThis.simulatedServices = url;
  return { ...controlServices(url), close };
}
