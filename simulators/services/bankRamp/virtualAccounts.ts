/**
 * Bank accounts whose incoming money is paid out as coins. Soon after an account is opened, the customer's employer
 * pays into it.
 */
import { randomUUID } from 'node:crypto';
import { delay } from '@/utils/delay';
import { SECOND } from '@/utils/time';
import { fund } from '../coin/accounts';
import { FEES, isAddressOn, requireAsset, takeFee } from './currencies';
import { canUseEuros, findCustomer, requireActive } from './customers';
import { Refused, requireFields } from './refusal';

/**
 * In the currency of the account, before the fee.
 */
const FIRST_PAYMENT = '250';
/**
 * Passes before each stage of the first payment: received about 4 seconds after the opening,
 * submitted after 8, paid out after 12.
 */
const STEP = 4 * SECOND;

interface Destination {
  destination_payment_rail: string;
  destination_currency: string;
  destination_address: string;
  address_type: 'hot' | 'cold';
}

/**
 * The ID isn't constant: closeEuroAccount changes it. The holder is the customer's name as it was
 * at the opening.
 */
interface Account {
  id: string;
  customerId: string;
  currency: 'usd' | 'eur';
  isActive: boolean;
  madeAt: string;
  holder: string;
  destination: Destination;
}

/**
 * The three stages of one payment share a deposit_id; changes of the account leave it empty.
 */
interface Activity {
  id: string;
  type: string;
  virtual_account_id: string;
  deposit_id: string;
  /** Not for changes of the account itself. */
  amount?: string;
  currency?: string;
  created_at: string;
  receipt?: { initial_amount: string };
}

/**
 * Closed accounts stay in here, so that they are still listed and can be named as the former one.
 */
const accounts: Account[] = [];
/**
 * Newest first: entries are put in at the front, and listActivities keeps that order.
 */
const activities: Activity[] = [];

/**
 * An unsupported coin is refused first, because the address can only be checked against a known
 * rail. Address and type are then checked together, so that one reply can name both. The result is
 * the body itself, not a copy.
 */
function requireDestination(body: Partial<Destination>): Destination {
  const { destination_payment_rail: rail = '', destination_currency: currency = '' } = body;
  const type = body.address_type ?? '';
  requireAsset(rail, currency);
  requireFields({
    destination_address: !isAddressOn(rail, body.destination_address) && `is not an address on ${rail}`,
    address_type: !(type in FEES) && 'must be hot or cold',
  });
  return body as Destination;
}

export function openAccount(
  customerId: string,
  body: Partial<Destination> & { source_currency?: string; deactivated_va_id?: string },
) {
  const customer = requireActive(customerId);
  const { source_currency: currency, deactivated_va_id: former } = body;
  if (currency !== 'usd' && currency !== 'eur')
    throw new Refused(400, 'VALIDATION_ERROR', `Accounts in ${currency} are not supported.`);
  if (currency === 'eur' && !canUseEuros(customer))
    throw new Refused(400, 'BRIDGE_API_ERROR', 'Customer has no SEPA endorsement.');
  // Includes closed accounts: the check of the former account below needs them.
  const own = accounts.filter(one => one.customerId === customerId && one.currency === currency);
  if (own.some(({ isActive }) => isActive))
    throw new Refused(409, 'BRIDGE_API_ERROR', `There is an account in ${currency} already.`);
  // An active account in this currency has been refused already, so the former one can only be a
  // closed account of the same customer and currency. Its ID is the one it got on closing.
  if (former && !own.some(({ id }) => id === former))
    throw new Refused(404, 'VIRTUAL_ACCOUNT_NOT_FOUND', 'Virtual account not found.');
  // requireDestination throws before anything is stored, so a refused destination leaves no
  // account behind.
  const account: Account = {
    id: randomUUID(),
    customerId,
    currency,
    isActive: true,
    madeAt: new Date().toISOString(),
    holder: customer.fullName,
    destination: requireDestination(body),
  };
  accounts.push(account);
  // Not awaited: the caller gets the account at once and the payment follows. No request is left
  // to report a failure to, so it is logged.
  void delay(STEP)
    .then(() => payIn(account, FIRST_PAYMENT))
    .catch(console.error);
  return { virtual_account: describe(account) };
}

/** Stands in the same history as the deposits. */
function noteChange({ id }: Account, type: 'account_update' | 'deactivation'): void {
  const created_at = new Date().toISOString();
  activities.unshift({ id: randomUUID(), type, virtual_account_id: id, deposit_id: '', created_at });
}

export function changeDestination(email: string, customerId: string, id: string, body: Partial<Destination>) {
  // The email comes from the caller's token, so a token of one customer can't redirect the money
  // of another.
  if (requireActive(customerId).email !== email)
    throw new Refused(403, 'EMAIL_NOT_VERIFIED', 'Email is not verified.');
  const account = accounts.find(one => one.id === id && one.customerId === customerId);
  // An account that is closed, unknown or someone else's gets the same answer.
  if (!account?.isActive) throw new Refused(404, 'VIRTUAL_ACCOUNT_NOT_FOUND', 'Virtual account not found.');
  // Puts a new object in place instead of changing the old one: a payment under way holds on to
  // the old object and still goes to the old address.
  account.destination = requireDestination(body);
  noteChange(account, 'account_update');
  return { virtual_account: describe(account) };
}

/** Accounts of the previous bank are recognised by the start of their IDs. */
export function closeEuroAccount(customerId: string): void {
  const account = accounts.find(one => one.customerId === customerId && one.currency === 'eur');
  if (!account) throw new Error(`${customerId} has no account in euros.`);
  account.isActive = false;
  account.id = `modr-${account.id}`;
  // Has to follow the change of the ID, since listActivities finds entries by the present IDs of
  // the accounts.
  noteChange(account, 'deactivation');
}

export function listAccounts(customerId: string) {
  findCustomer(customerId);
  const data = accounts.filter(one => one.customerId === customerId).map(describe);
  return { virtual_accounts: { count: data.length, data } };
}

/**
 * Reads the first 8 hex digits of a UUID as a number: "0000ffff" gives 65535 and so "0000065535".
 * The largest, 4294967295, has 10 digits, so the length is constant.
 */
const numberOf = (id: string): string => String(Number.parseInt(id.slice(0, 8), 16)).padStart(10, '0');

/**
 * Bank details are derived from the currency and the ID rather than stored, so repeated calls for
 * an unchanged account show the same number.
 */
function describe({ id, customerId, currency, isActive, madeAt, holder, destination }: Account) {
  const source =
    currency === 'usd'
      ? {
          bank_name: 'Meadow Bank',
          bank_address: '1800 North Pole Street, Orlando, FL 32801, US',
          payment_rail: 'ach_push',
          payment_rails: ['ach_push', 'wire'],
          bank_routing_number: '021000021',
          bank_account_number: numberOf(id),
          bank_beneficiary_name: holder,
          bank_beneficiary_address: '923 Folsom Street, San Francisco, CA 94107, US',
        }
      : {
          bank_name: 'Canal Bank',
          bank_address: 'Herengracht 1, 1015 Amsterdam, NL',
          payment_rail: 'sepa',
          payment_rails: ['sepa'],
          iban: `NL91CANL${numberOf(id)}`,
          bic: 'CANLNL2A',
          account_holder_name: holder,
        };
  return {
    id,
    status: isActive ? 'activated' : 'deactivated',
    customer_id: customerId,
    created_at: madeAt,
    developer_fee_percent: String(FEES[destination.address_type]),
    source_deposit_instructions: { currency, ...source },
    destination: {
      currency: destination.destination_currency,
      payment_rail: destination.destination_payment_rail,
      address: destination.destination_address,
    },
  };
}

/** A dollar coin for a dollar; for a euro a little more. */
const RATES = { usd: 1, eur: 1.08 };

/**
 * Takes ID and destination out of the account as it starts, one STEP after the opening. Later
 * changes of the account don't reach this payment.
 */
async function payIn({ id, currency, destination }: Account, paid: string): Promise<void> {
  const deposit = randomUUID();
  const tell = (type: string, amount: string, unit: string, receipt?: Activity['receipt']) =>
    activities.unshift({
      id: randomUUID(),
      type,
      virtual_account_id: id,
      deposit_id: deposit,
      amount,
      currency: unit,
      created_at: new Date().toISOString(),
      receipt,
    });
  tell('funds_received', paid, currency);
  await delay(STEP);
  // Where the money goes is decided here: who changes the address later has changed it for the next payment.
  const {
    destination_payment_rail: rail,
    destination_currency: symbol,
    destination_address: address,
    address_type: type,
  } = destination;
  const asset = requireAsset(rail, symbol);
  // The fee comes off in the paid currency, then the rest is converted: if 240 of 250 euros
  // remained, 240 × 1.08 would give "259.20".
  const amount = takeFee(paid, symbol, type).times(RATES[currency]).toFixed(2);
  tell('payment_submitted', amount, symbol, { initial_amount: paid });
  await delay(STEP);
  // Awaited before the last entry, so a transfer that fails leaves the history at
  // "payment_submitted".
  await fund({ chain: asset.chain, tokenId: asset.tokenId, address, amount });
  tell('payment_processed', amount, symbol, { initial_amount: paid });
}

export function listActivities(customerId: string, linkTo: (path: string) => string) {
  findCustomer(customerId);
  const own = accounts.filter(one => one.customerId === customerId).map(({ id }) => id);
  const found = activities.filter(one => own.includes(one.virtual_account_id));
  // The receipt's link is added on reading, because its host depends on the request. Entries
  // without a receipt stay without one.
  return {
    data: found.map(({ receipt, ...activity }) => ({
      ...activity,
      receipt: receipt && { ...receipt, url: linkTo('/receipt') },
    })),
  };
}
