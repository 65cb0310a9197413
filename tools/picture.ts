/**
 * Takes a picture of a page of the application, to be looked at.
 *
 *   npm run picture -- /gallery gallery.png [width]x[height] [full]
 */
import { routes } from 'simulators/services/routes';
import { startServices } from 'simulators/services/server';
import { closeBrowser, openPhone } from '../e2e/support/phone';
import { buildWeb } from './webBuild';
import { serveFolder } from './webServer';

const [page = '/', file = 'picture.png', size = '390x844', full] = process.argv.slice(2);
const [width, height] = size.split('x').map(Number);
const server = await serveFolder(buildWeb({ simulators: true }));
const services = await startServices(routes);
const phone = await openPhone(server.url + page, { width, height, servicesUrl: services.url });
await phone.page.waitForTimeout(1000);
await phone.page.screenshot({ path: file, fullPage: full === 'full' });
for (const error of phone.errors) console.error(error);
await closeBrowser();
server.close();
await services.close();
