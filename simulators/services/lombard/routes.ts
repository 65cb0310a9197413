import { messageOf } from '@/utils/texts';
import type { Route, ServiceReply, ServiceRequest } from '../server';
import {
  FEES,
  findCustomer,
  type LombardStep,
  listDeposits,
  listUnstakes,
  openDeposit,
  RATIO,
  takeDestination,
  takeNetworkFee,
  takeStep,
} from './state';

const addressOf = ({ query }: ServiceRequest): string => query.get('address') ?? '';

const get = (path: string, answer: (request: ServiceRequest) => unknown): Route => ({
  method: 'GET',
  path: `/lombard${path}`,
  answer: async (request): Promise<ServiceReply> => ({ body: (await answer(request)) ?? {} }),
});

/** Answers with an error if the signature can't be verified. */
const post = (path: string, take: (body: never) => unknown): Route => ({
  method: 'POST',
  path: `/lombard${path}`,
  answer({ body }) {
    try {
      return { body: take(body as never) ?? {} };
    } catch (error) {
      return { status: 400, body: { message: messageOf(error) } };
    }
  },
});

interface Opening {
  address: string;
  signature: string;
  typedData?: string;
  message?: string;
}

export const lombardRoutes: Route[] = [
  get('/v1/rates', () => ({
    LBTC: { BTCTokenRatio: String(RATIO), tokenBTCRatio: (1 / RATIO).toFixed(12) },
  })),
  get('/v1/apy', () => ({ estimatedApy: '0.0123' })),
  get('/v1/fees', () => FEES),
  get('/v1/network-fee-signature', request => findCustomer(addressOf(request)).networkFee),
  post('/v1/network-fee-signature', takeNetworkFee),
  {
    method: 'GET',
    path: '/lombard/v1/deposit-address',
    answer(request) {
      const btcAddress = findCustomer(addressOf(request)).depositAddress;
      return btcAddress ? { body: { btcAddress } } : { status: 404, body: { message: 'no address yet' } };
    },
  },
  post('/v1/deposit-address', ({ address, signature, typedData, message }: Opening) => {
    if (typedData) takeNetworkFee({ address, signature, typedData });
    else takeDestination(address, message ?? '', signature);
    return { btcAddress: openDeposit(address) };
  }),
  get('/v1/deposits', async request => ({ deposits: await listDeposits(addressOf(request)) })),
  get('/v1/unstakes', async request => ({ unstakes: await listUnstakes(addressOf(request)) })),
  {
    method: 'POST',
    path: '/control/lombard',
    async answer({ body }) {
      await takeStep(body as LombardStep);
      return { status: 204 };
    },
  },
  // The user's country.
  {
    method: 'GET',
    path: '/country',
    answer: ({ query }) => (query.get('apiKey') ? { body: { alpha3: 'TWN' } } : { status: 401, body: {} }),
  },
];
