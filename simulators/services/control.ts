import type { Parcel } from './coin/parcels';
import type { PassingDays } from './coin/staking';
import type { LombardStep } from './lombard/state';
import type { Holding } from './nodes/accounts.table';
import type { Fault, LoggedRequest } from './server';

/** What a test asks of services that run: what was requested, and what should fail from now on. */
export interface ServicesControl {
  url: string;
  /** The requests whose path begins so, the oldest first. */
  requests(path?: string): Promise<LoggedRequest[]>;
  fail(fault: Fault): Promise<void>;
  /** Forgets requests and faults. */
  reset(): Promise<void>;
  /** Funds an address. The chain goes by the backend's symbol. */
  fund(holding: Holding): Promise<void>;
  /** The bank behind a customer's account in euros gives way to another: the account is closed. */
  closeEuroAccount(customerId: string): Promise<void>;
  /** Lets time pass for what one address has staked: rewards grow, locks end. */
  passDays(passing: PassingDays): Promise<void>;
  /** Has the keepers of a vault fill what one address has ordered there. */
  fillOrders(of: { chain: string; address: string }): Promise<void>;
  /** What takes hours at the partner who keeps Bitcoin. */
  passLombardStep(step: LombardStep): Promise<void>;
  /** Time passes for what this address has at the partner who pays interest on XRP. */
  passDopplerDays(passing: { address: string; days: number }): Promise<void>;
  /** What this sender's feedback held, unpacked. */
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
    fund: holding => post('/control/fund', holding),
    closeEuroAccount: customerId => post('/control/bank-ramp/close-euro', { customerId }),
    passDays: passing => post('/control/staking', passing),
    fillOrders: of => post('/control/vaultOrders', of),
    passLombardStep: step => post('/control/lombard', step),
    passDopplerDays: passing => post('/control/doppler', passing),
    async parcels(email) {
      const all = (await (await fetch(`${url}/control/parcels`)).json()) as Parcel[];
      return all.filter(parcel => parcel.email === email);
    },
  };
}
