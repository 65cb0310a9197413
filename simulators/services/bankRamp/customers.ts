/** Customers and their verification: an email address confirmed by a code, accepted terms, checked identity papers. */
import { randomUUID } from 'node:crypto';
import { HOUR, MINUTE, SECOND } from '@/utils/time';
import { Refused, requireFields } from './refusal';

/** The code in every e-mail. */
const CODE = '472916';
const CODE_LASTS = 10 * MINUTE;
/**
 * Counts only while a code is open.
 */
const NEXT_CODE_AFTER = MINUTE;
const MOST_CODES = 5;
/**
 * Runs from the last code that was sent. The same span without a new code also sets the count
 * back.
 */
const LOCK_LASTS = 24 * HOUR;
const MOST_TRIES = 5;
/**
 * No timer ends the review: statusOf compares this with the time at which the papers came.
 */
const REVIEW_LASTS = 4 * SECOND;

interface Mailbox {
  sentAt: number;
  /**
   * Codes sent in a row, with less than LOCK_LASTS between one and the next.
   */
  sent: number;
  /**
   * Wrong entries for the latest code.
   */
  tries: number;
  isOpen: boolean;
}

interface Customer {
  id: string;
  email: string;
  fullName: string;
  /** Opens the pages of this customer. */
  session: string;
  hasAcceptedTerms: boolean;
  /**
   * Missing until papers are sent. Sending them again replaces them and starts a new review.
   */
  papers?: { country: string; isReadable: boolean; sentAt: number };
}

/**
 * Mailboxes are found by email address, tokens by their own text. These and the customers live in
 * memory and are gone after a restart.
 */
const mailboxes = new Map<string, Mailbox>();
const tokens = new Map<string, string>();
const customers: Customer[] = [];

export function sendCode({ email }: { email?: string }) {
  if (!email) throw new Refused(400, 'MISSING_EMAIL', 'Email is required.');
  // With sentAt at 0 the wait of a new address is huge, so neither limit below applies and its
  // count starts at 1.
  const box = mailboxes.get(email) ?? { sentAt: 0, sent: 0, tries: 0, isOpen: false };
  const waited = Date.now() - box.sentAt;
  // Checked before the one-minute pause, so a locked address is told the hours. After the fifth
  // code and a wait of 90 minutes, 22.5 hours remain and the message says 23.
  if (box.sent >= MOST_CODES && waited < LOCK_LASTS) {
    const hours = Math.ceil((LOCK_LASTS - waited) / HOUR);
    throw new Refused(
      429,
      'OTP_COOLDOWN',
      `Too many resend attempts. Please try again after ${hours} hours.`,
    );
  }
  if (box.isOpen && waited < NEXT_CODE_AFTER) {
    // Rounded up, so the message does not name too short a wait: after 15.2 seconds it says 45.
    const seconds = Math.ceil((NEXT_CODE_AFTER - waited) / SECOND);
    throw new Refused(429, 'OTP_COOLDOWN', `Please wait ${seconds} second(s) before requesting another OTP.`);
  }
  const sent = waited < LOCK_LASTS ? box.sent + 1 : 1;
  // A new code brings five new tries, because the count of wrong entries starts again.
  mailboxes.set(email, { sentAt: Date.now(), sent, tries: 0, isOpen: true });
  return { email, expires_in_minutes: CODE_LASTS / MINUTE };
}

export function checkCode({ email, otp }: { email?: string; otp?: string }) {
  if (!email || !otp) throw new Refused(400, 'MISSING_EMAIL_OR_OTP', 'Email and OTP are required.');
  const box = mailboxes.get(email);
  if (!box?.isOpen || Date.now() - box.sentAt > CODE_LASTS)
    throw new Refused(404, 'OTP_NOT_FOUND', 'OTP not found or expired.');
  // Comes before the comparison: after five wrong entries even the right code is refused until
  // another one is sent.
  if (box.tries >= MOST_TRIES)
    throw new Refused(429, 'OTP_MAX_ATTEMPTS_EXCEEDED', 'Too many attempts. Request a new OTP.');
  if (otp !== CODE) {
    box.tries += 1;
    throw new Refused(400, 'OTP_INVALID', 'Invalid OTP.');
  }
  // Makes the code usable once. The count of sent codes goes with it, so the next request from
  // this address starts at 1.
  mailboxes.delete(email);
  const token = randomUUID();
  tokens.set(token, email);
  return { email, token };
}

/** Returns the email address that the token proves. Each token can be used once. */
export function takeToken(authorization = ''): string {
  const token = authorization.replace(/^Bearer /, '');
  const email = tokens.get(token);
  // Removed before the check and before the caller does its work, so a token is used up even if
  // the request is refused later.
  tokens.delete(token);
  if (!email) throw new Refused(401, 'EMAIL_NOT_VERIFIED', 'Email is not verified.');
  return email;
}

/** Creates a customer. A known e-mail address gets its existing customer. */
export function openCustomer(
  email: string,
  body: { email?: string; full_name?: string },
  linkTo: (path: string) => string,
) {
  // The token proves one address, and the request must be for that same one.
  if (body.email !== email) throw new Refused(403, 'EMAIL_NOT_VERIFIED', 'Email is not verified.');
  requireFields({ full_name: !body.full_name?.trim() && 'is missing' });
  // An existing customer keeps the name from the first request; a different full_name now is not
  // stored.
  let customer = customers.find(one => one.email === email);
  if (!customer) {
    const fullName = body.full_name?.trim() ?? '';
    customer = { id: randomUUID(), email, fullName, session: randomUUID(), hasAcceptedTerms: false };
    customers.push(customer);
  }
  const { id, session, hasAcceptedTerms } = customer;
  const status = statusOf(customer);
  return {
    account: {
      customer_id: id,
      email,
      kyc_link: linkTo(`/identity?session=${session}`),
      tos_link: linkTo(`/terms?session=${session}`),
      kyc_status: status === 'active' ? 'approved' : status,
      tos_status: hasAcceptedTerms ? 'approved' : 'pending',
    },
  };
}

/**
 * Worked out anew from the time at each call. Unreadable papers also pass through the review
 * before they are rejected.
 */
function statusOf({ papers }: Customer): string {
  if (!papers) return 'not_started';
  if (Date.now() - papers.sentAt < REVIEW_LASTS) return 'under_review';
  return papers.isReadable ? 'active' : 'rejected';
}

export function findCustomer(id: string): Customer {
  const customer = customers.find(one => one.id === id);
  if (!customer) throw new Refused(404, 'CUSTOMER_NOT_FOUND', 'Customer not found.');
  return customer;
}

/** Only verified customers can open accounts. */
export function requireActive(id: string): Customer {
  const customer = findCustomer(id);
  if (!customer.hasAcceptedTerms || statusOf(customer) !== 'active')
    throw new Refused(400, 'BRIDGE_API_ERROR', 'Customer has not been approved.');
  return customer;
}

/** Banks in euros are for the countries that have them. */
const WITHOUT_SEPA = ['TWN'];

export function describeCustomer(id: string) {
  const customer = findCustomer(id);
  const status = statusOf(customer);
  // Without papers the country is an empty text, which is not on the list, so euros count as
  // available until papers say otherwise.
  const hasSepa = !WITHOUT_SEPA.includes(customer.papers?.country ?? '');
  return {
    customer: {
      id,
      status,
      has_accepted_terms_of_service: customer.hasAcceptedTerms,
      rejection_reasons:
        status === 'rejected' ? [{ reason: 'The photo of your document is not readable' }] : [],
      requirements_due: customer.papers ? [] : ['id_verification'],
      endorsements: [
        { name: 'base', requirements: { issues: [] } },
        {
          name: 'sepa',
          requirements: { issues: hasSepa ? [] : ['endorsement_not_available_in_customers_region'] },
        },
      ],
    },
  };
}

export const canUseEuros = (customer: Customer): boolean =>
  !WITHOUT_SEPA.includes(customer.papers?.country ?? '');

/** The forms of the provider's pages. */
export const ofSession = {
  acceptTerms(session: unknown): string {
    const customer = requireSession(session);
    customer.hasAcceptedTerms = true;
    return `agreement-${customer.id}`;
  },
  sendPapers(session: unknown, { country, isReadable }: { country: string; isReadable: boolean }): void {
    requireSession(session).papers = { country, isReadable, sentAt: Date.now() };
  },
};

/**
 * The session comes from the page's address and may be missing or of any type. Strict comparison
 * with the stored ids then finds nobody.
 */
function requireSession(session: unknown): Customer {
  const customer = customers.find(one => one.session === session);
  if (!customer) throw new Refused(401, 'CUSTOMER_NOT_FOUND', 'This link has expired.');
  return customer;
}
