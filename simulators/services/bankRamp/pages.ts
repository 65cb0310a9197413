/** Where a customer accepts the terms and shows papers. */
import { pageOf } from '../pages/page';
import type { Route } from '../server';
import { ofSession } from './customers';
import { Refused } from './refusal';

const SITE = 'bank-ramp';

/**
 * Makes the route that a page's script posts to. The scripts use relative addresses such as
 * papers, so these paths must stay beside those of the pages.
 */
const form = (path: string, accept: (body: Record<string, string>) => unknown): Route => ({
  method: 'POST',
  path: `/pages/${SITE}${path}`,
  answer({ body }) {
    try {
      // Sending papers returns nothing, and the empty object stands in so that the page still gets
      // JSON to read.
      return { body: accept(body as Record<string, string>) ?? {} };
    } catch (error) {
      // The page shows this message to the customer. Errors of another kind are thrown on, as they
      // are not an answer to the form.
      if (error instanceof Refused) return { status: error.status, body: { message: error.message } };
      throw error;
    }
  },
});

/**
 * The pages and the forms meet in the session: the links made by openCustomer carry it, and the
 * identity page's script sends it along with the papers.
 */
export const bankRampPages: Route[] = [
  pageOf(SITE, '/terms', {
    title: 'Terms of service',
    body: `<h1>Terms of service</h1>
<p>Meadow moves money between your bank accounts and your own addresses. It never keeps your coins.</p>
<p>Payments that you can’t explain may be sent back.</p>
<p><button id="accept">Accept</button></p>
<output></output>`,
    script: new URL('./terms.page.ts', import.meta.url),
  }),
  pageOf(SITE, '/identity', {
    title: 'Who are you?',
    body: `<h1>Show us who you are</h1>
<form>
<p><label>Where do you live?<br><select name="country"><option value="USA">United States</option><option value="DEU">Germany</option><option value="TWN">Taiwan</option></select></label></p>
<p><label>Your document<br><select name="document"><option value="readable">Passport</option><option value="blurred">Passport, a blurred photo</option></select></label></p>
<p><button>Send</button></p>
</form>
<output></output>`,
    script: new URL('./identity.page.ts', import.meta.url),
  }),
  pageOf(SITE, '/receipt', {
    title: 'Receipt',
    body: '<h1>Receipt</h1><p>Your payment has arrived.</p>',
  }),
  form('/agreements', ({ session }) => ({ signedAgreementId: ofSession.acceptTerms(session) })),
  form('/papers', ({ session, country = '', document }) =>
    ofSession.sendPapers(session, { country, isReadable: document === 'readable' }),
  ),
];
