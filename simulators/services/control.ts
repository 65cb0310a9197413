import type { Parcel } from './coin/parcels';
import type { PassingDays } from './coin/staking';
import type { LombardStep } from './lombard/state';
import type { Holding } from './nodes/accounts.table';
import type { Fault, LoggedRequest } from './server';
import type { Loss } from './swap/losses';

/** The functions by which tests control the running services, such as reading requests and causing failures. */
export interface ServicesControl {
  url: string;
  /** The requests whose path starts with this, oldest first. */
  requests(path?: string): Promise<LoggedRequest[]>;
  fail(fault: Fault): Promise<void>;
  /** Forgets requests and faults. */
  reset(): Promise<void>;
  /** Moves the clock of all services on, for this phone alone. */
  moveClock(days: number): Promise<void>;
  /** Funds an address. The chain goes by the backend's symbol. */
  fund(holding: Holding): Promise<void>;
  /** Closes a customer's euro account, as happens when the provider changes its bank. */
  closeEuroAccount(customerId: string): Promise<void>;
  /** Lets time pass for the stakes of one address: rewards grow, locks end. */
  passDays(passing: PassingDays): Promise<void>;
  /** Fills the orders of an address at a vault. */
  fillOrders(of: { chain: string; address: string }): Promise<void>;
  /** Completes a step that takes the Bitcoin staking partner hours. */
  passLombardStep(step: LombardStep): Promise<void>;
  /** Lets time pass for the deposits of an address at the partner that pays interest on XRP. */
  passDopplerDays(passing: { address: string; days: number }): Promise<void>;
  /** From now on, the swaps of an address bring less than at first. */
  loseInSwaps(loss: Loss): Promise<void>;
  /** The unpacked attachments of feedback from this sender. */
  parcels(email: string): Promise<Parcel[]>;
}

export function controlServices(url: string): ServicesControl {
  const post = async (path: string, body: unknown) => {
    const reply = await fetch(url + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(await reply.text());
  };
  return {
    url,
    async requests(path = '/') {
      const all = (await (await fetch(`${url}/control/requests`)).json()) as LoggedRequest[];
      return all.filter(request => request.path.startsWith(path));
    },
    fail: fault => post('/control/faults', fault),
    reset: () => post('/control/reset', {}),
    moveClock: days => post('/control/clock', { days }),
    fund: holding => post('/control/fund', holding),
    closeEuroAccount: customerId => post('/control/bank-ramp/close-euro', { customerId }),
    passDays: passing => post('/control/staking', passing),
    fillOrders: of => post('/control/vaultOrders', of),
    passLombardStep: step => post('/control/lombard', step),
    passDopplerDays: passing => post('/control/doppler', passing),
    loseInSwaps: loss => post('/control/swap', loss),
    async parcels(email) {
      const all = (await (await fetch(`${url}/control/parcels`)).json()) as Parcel[];
      return all.filter(parcel => parcel.email === email);
    },
  };
}
