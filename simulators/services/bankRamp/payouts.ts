/** Payouts of coins to a bank account. Whether they were paid for is only read from the chain. */
import { randomUUID } from 'node:crypto';
import { BigNumber } from '@/utils/decimal';
import { SECOND } from '@/utils/time';
import { getTransactions } from '../coin/accounts';
import { newDeposit } from '../swap/deposits';
import { countries } from './countries.table';
import { isAddressOn, LEAST_PAID_OUT, requireAsset, takeFee } from './currencies';
import { findCustomer, requireActive } from './customers';
import { Refused, requireFields } from './refusal';

/**
 * How long a payout stays at one step before it moves to the next.
 */
const STEP = 4 * SECOND;

/**
 * Everything is optional because it comes straight from a request; addBankAccount does the
 * checking.
 */
interface AccountBody {
  currency?: string;
  bank_name?: string;
  account_owner_name?: string;
  account_type?: string;
  address?: Record<'street_line_1' | 'city' | 'state' | 'postal_code' | 'country', string>;
  account?: { account_number?: string; routing_number?: string };
}

interface BankAccount extends AccountBody {
  id: string;
  customerId: string;
  madeAt: string;
}

const bankAccounts: BankAccount[] = [];

/** The last digit of a routing number proves the others. */
const isRoutingNumber = (text = ''): boolean =>
  /^\d{9}$/.test(text) &&
  [...text].reduce((sum, digit, index) => sum + Number(digit) * ([3, 7, 1][index % 3] ?? 0), 0) % 10 === 0;

/**
 * Checks the customer, the currency, the fields, the street and then duplicates. The account is
 * stored only after these, so a refused request leaves nothing behind.
 */
export function addBankAccount(customerId: string, body: AccountBody) {
  requireActive(customerId);
  const { address, account, account_owner_name: owner = '' } = body;
  if (body.currency !== 'usd')
    throw new Refused(400, 'VALIDATION_ERROR', `Accounts in ${body.currency} are not supported.`);
  const country = countries.find(({ alpha3 }) => alpha3 === address?.country);
  const isState = country?.subdivisions.some(({ code }) => code === address?.state);
  // Each entry is false if the field is in order, or else the text of its problem. A state is only
  // demanded where the country lists some, so Singapore needs none. An unknown country is reported
  // by itself, without a complaint about the state.
  requireFields({
    bank_name: !body.bank_name && 'is missing',
    account_owner_name: (owner.length < 3 || owner.length > 35) && 'must have 3 to 35 characters',
    account_type: body.account_type !== 'us' && 'must be us',
    'account.account_number': !/^\d{4,17}$/.test(account?.account_number ?? '') && 'is invalid',
    'account.routing_number': !isRoutingNumber(account?.routing_number) && 'is invalid',
    'address.country': !country && 'is invalid',
    'address.state': !!country?.subdivisions.length && !isState && 'is invalid',
  });
  // Finds the usual spellings in upper or lower case, such as PO Box 12, P.O. Box 12 and p o box
  // 12.
  if (/\bp\.?\s*o\.?\s*box\b/i.test(address?.street_line_1 ?? ''))
    throw new Refused(
      400,
      'BENEFICIARY_ADDRESS_INVALID',
      'The address must be where the owner lives, not a PO box.',
    );
  // The two numbers decide, not the names of bank or owner. Another customer may add the same
  // account.
  const isKnown = (one: BankAccount) =>
    one.customerId === customerId &&
    one.account?.account_number === account?.account_number &&
    one.account?.routing_number === account?.routing_number;
  if (bankAccounts.some(isKnown))
    throw new Refused(
      400,
      'duplicate_external_account',
      'An external account with the same information exists.',
    );
  // The body is spread first, so an id or customerId sent within it can't replace the ones set
  // here.
  const made = { ...body, id: randomUUID(), customerId, madeAt: new Date().toISOString() };
  bankAccounts.push(made);
  return { external_account: describeAccount(made) };
}

export function listBankAccounts(customerId: string) {
  // Called for its error alone: an unknown customer is refused instead of getting an empty list.
  findCustomer(customerId);
  const data = bankAccounts.filter(one => one.customerId === customerId).map(describeAccount);
  return { external_accounts: { count: data.length, data } };
}

/**
 * Turns a stored account into the reply. Of the account number only the last four digits leave the
 * service, and the owner's address is left out.
 */
const describeAccount = ({ id, customerId, madeAt, account, ...body }: BankAccount) => ({
  id,
  customer_id: customerId,
  account_type: body.account_type,
  currency: body.currency,
  account_owner_name: body.account_owner_name,
  bank_name: body.bank_name,
  account_owner_type: 'individual',
  created_at: madeAt,
  updated_at: madeAt,
  active: true,
  account: { last_4: account?.account_number?.slice(-4), routing_number: account?.routing_number },
  first_name: null,
  last_name: null,
  business_name: null,
  beneficiary_address_valid: true,
});

interface PayoutBody {
  currency: string;
  chain: string;
  external_account_id: string;
  destination_payment_rail: string;
  destination_currency: string;
  return_address: string;
}

/**
 * The request together with the deposit address on the chain to which the coins must be sent.
 */
interface PayoutAddress extends PayoutBody {
  id: string;
  customerId: string;
  address: string;
  madeAt: string;
}

const payoutAddresses: PayoutAddress[] = [];

export function openPayoutAddress(customerId: string, body: PayoutBody) {
  requireActive(customerId);
  const { chain, currency, external_account_id: accountId, destination_payment_rail: rail } = body;
  // Refuses an unsupported pair of chain and coin before the other fields are looked at.
  const asset = requireAsset(chain, currency);
  // The owner is compared too, so the id of another customer's account is answered like one that
  // doesn't exist.
  const account = bankAccounts.find(one => one.id === accountId && one.customerId === customerId);
  // The first problem in this order is the one reported. The destination currency has to be usd in
  // effect, since addBankAccount accepts no other.
  const problem =
    (!account && 'external_account_id is unknown.') ||
    (account?.currency !== body.destination_currency &&
      'destination_currency must be that of the account.') ||
    (!['ach', 'ach_same_day', 'wire'].includes(rail) &&
      'destination_payment_rail does not reach the account.') ||
    (!isAddressOn(chain, body.return_address) && 'return_address is invalid.');
  if (problem) throw new Refused(400, 'VALIDATION_ERROR', problem);
  // Made first because the deposit is registered under it. Each call opens another address, even
  // for the same account.
  const id = randomUUID();
  const { address } = newDeposit(asset.chain, id);
  const made = { ...body, id, customerId, address, madeAt: new Date().toISOString() };
  payoutAddresses.push(made);
  return {
    liquidation_address: {
      ...body,
      id,
      customer_id: customerId,
      address,
      state: 'active',
      created_at: made.madeAt,
      updated_at: made.madeAt,
      destination_wire_message: null,
      destination_sepa_reference: null,
      destination_ach_reference: null,
      destination_blockchain_memo: null,
    },
  };
}

/** The steps of a payout, in order. Amounts below the minimum are returned. */
const PAID = ['funds_received', 'payment_submitted', 'payment_processed'];
/**
 * Chosen in place of PAID for small amounts. The step is an index into whichever list applies.
 */
const TOO_LITTLE = ['funds_received', 'returned', 'refunded'];

/**
 * Nothing about a payout is stored: each call derives it from the transactions to the address and
 * from the time that has passed.
 */
async function followPayouts(payout: PayoutAddress, linkTo: (path: string) => string) {
  const { id, customerId, chain, currency, external_account_id: accountId } = payout;
  const asset = requireAsset(chain, currency);
  const received = await getTransactions(asset, asset, payout.address);
  // Only incoming transactions without an error and with at least one confirmation become payouts.
  // A pending one is left out until it is confirmed.
  return received
    .filter(({ type, error, confirmation }) => type === 'RECEIVE' && !error && confirmation > 0)
    .map(({ txId, amount, sender, timestamp }) => {
      // The chain gives seconds, while Date.now and the dates below need milliseconds.
      const since = Number(timestamp) * SECOND;
      // An amount of exactly 1 is enough to be paid out; 0.99 is returned.
      const steps = new BigNumber(amount).lt(LEAST_PAID_OUT) ? TOO_LITTLE : PAID;
      // Nine seconds after the transaction, 9 / 4 rounds down to step 2, the last. The upper bound
      // keeps old payouts there, and the lower one keeps a timestamp slightly ahead of this clock
      // at step 0.
      const step = Math.max(0, Math.min(steps.length - 1, Math.floor((Date.now() - since) / STEP)));
      // Rounded down to whole cents: 33.33 usdc less 0.5 percent is 33.16335, so 33.16 is paid.
      // For usdt another 0.1 percent goes off, and 100 becomes 99.40. The fee on the receipt is
      // the difference to the amount, 0.17 in the first case, so it contains the rounding and the
      // two add up.
      const left = takeFee(amount, currency, 'cold').toFixed(2, BigNumber.ROUND_DOWN);
      // The id is built from the address's id and the end of the transaction's, so it stays the
      // same from call to call while the state moves on. The update time is when the current step
      // began. A receipt is added only at payment_processed, which returned payouts don't reach.
      return {
        id: `${id}-${txId.slice(-8)}`,
        amount,
        customer_id: customerId,
        liquidation_address_id: id,
        currency,
        state: steps[step],
        created_at: new Date(since).toISOString(),
        updated_at: new Date(since + step * STEP).toISOString(),
        deposit_tx_hash: txId,
        from_address: sender[0] ?? null,
        source_payment_rail: chain,
        destination: {
          payment_rail: payout.destination_payment_rail,
          currency: payout.destination_currency,
          external_account_id: accountId,
        },
        ...(steps[step] === 'payment_processed' && {
          receipt: {
            destination_currency: payout.destination_currency,
            initial_amount: amount,
            developer_fee: new BigNumber(amount).minus(left).toFixed(),
            subtotal_amount: left,
            converted_amount: left,
            exchange_rate: '1',
            outgoing_amount: left,
            gas_fee: null,
            url: linkTo('/receipt'),
          },
        }),
      };
    });
}

export async function listPayouts(customerId: string, linkTo: (path: string) => string) {
  findCustomer(customerId);
  const own = payoutAddresses.filter(one => one.customerId === customerId);
  // The addresses are read side by side. If reading one fails, the whole list fails.
  const activity = (await Promise.all(own.map(payout => followPayouts(payout, linkTo)))).flat();
  // Newest first. The dates are ISO texts in one format and time zone, so comparing them as text
  // puts them in order of time.
  return { activity: activity.sort((a, b) => b.created_at.localeCompare(a.created_at)) };
}
