/** The partner who keeps Bitcoin and gives LBTC on Ethereum for it. */
import * as v from 'valibot';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type APICache, getAPICache } from '@/services/backend/apiCache';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { amount, maybe } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { DAY, toUnix } from '@/utils/time';
import { encodeLbtcCall } from './lbtcCalls';

/** Only there does the partner give LBTC to the users of this application. */
const LOMBARD_CHAIN_ID = 1;
export const SATOSHI_DECIMALS = 8;

/** The partner's published minimum, in BTC. */
const MIN_STAKE_AMOUNT = '0.0002';
/** How long a signature for the fee holds. */
const FEE_LIFETIME_MS = DAY;

export enum BasculeStatus {
  unreported = 'unreported',
  reported = 'reported',
  withdrawn = 'withdrawn',
}

/** Decimal texts. */
export interface ExchangeRatio {
  /** The BTC in one LBTC. */
  BTCTokenRatio: string;
  tokenBTCRatio: string;
}

export interface LombardFees {
  /** In BTC: for giving LBTC. */
  mintingFee: string;
  /** In LBTC: for giving BTC back, and the least beside it. */
  redeemFee: string;
  minRedeemAmount: string;
}

/** What somebody allowed the partner to take for sending LBTC. Seconds since 1970. */
export interface NetworkFeeSignature {
  signature?: string;
  expirationDate?: number | string;
}

export interface LombardDeposit {
  /** Of Bitcoin. */
  txHash: string;
  /** In satoshi. */
  amount: string;
  isClaimed: boolean;
  /** Seconds. */
  notarizationWaitDur?: number;
  /** What the contract wants to see before it gives LBTC. */
  rawPayload?: string;
  proof?: string;
  basculeStatus?: string;
}

export interface LombardUnstake {
  /** Of Ethereum. */
  txHash: string;
  fromAddress: string;
  toAddress: string;
  /** LBTC, in its smallest unit. */
  amount: string;
  isPaid: boolean;
}

/** An older signature is none. The second of its end still counts. */
export function isNetworkFeeSignatureExpired(
  { expirationDate }: NetworkFeeSignature,
  now = Date.now(),
): boolean {
  if (!expirationDate) return true;
  return Math.floor(now / 1000) > Number.parseInt(String(expirationDate), 10);
}

/** What the partner does not say is "nobody knows", never nothing. */
function requireAmount(value: string | undefined, name: string): string {
  const amount = readDecimal(value);
  if (!amount || amount.lt(0)) throw new Error(`LombardClient: ${name} is no amount: ${value}`);
  return amount.toFixed();
}

export class LombardClient {
  readonly #fetcher: AxiosFetcher;
  readonly #cache: APICache;

  constructor(fetcher: AxiosFetcher, cache: APICache) {
    this.#fetcher = fetcher;
    this.#cache = cache;
  }

  getLbtcContractAddress = (): string => getTokenAddress(CoinType.ETH_LBTC);

  getMinStakeAmount = (): string => MIN_STAKE_AMOUNT;

  async getFees(): Promise<LombardFees> {
    const fees = await this.#ask<Partial<LombardFees>>('getFees', '/fees');
    return {
      mintingFee: requireAmount(fees.mintingFee, 'mintingFee'),
      redeemFee: requireAmount(fees.redeemFee, 'redeemFee'),
      minRedeemAmount: requireAmount(fees.minRedeemAmount, 'minRedeemAmount'),
    };
  }

  /** Half an hour old at the most, or the last known one when nobody answers. */
  getExchangeRatio(): Promise<ExchangeRatio> {
    return this.#cache.fetchWithCache({
      schema: v.object({ BTCTokenRatio: amount, tokenBTCRatio: amount }),
      storageKey: 'LombardClient.getExchangeRatio.LBTC.result',
      apiCall: async () => {
        const { LBTC } = await this.#ask<{ LBTC?: ExchangeRatio }>('getExchangeRatio', '/rates');
        if (!LBTC) throw new Error('LombardClient.getExchangeRatio: No result for token LBTC');
        return {
          BTCTokenRatio: requireAmount(LBTC.BTCTokenRatio, 'BTCTokenRatio'),
          tokenBTCRatio: requireAmount(LBTC.tokenBTCRatio, 'tokenBTCRatio'),
        };
      },
    });
  }

  /** A fraction: 0.012 is 1.2 %. */
  getLbtcEstimatedApy(): Promise<string | undefined> {
    return this.#cache.fetchWithCache({
      schema: maybe(amount),
      storageKey: 'LombardClient.getLbtcEstimatedApy.result',
      apiCall: async () => {
        const { estimatedApy } = await this.#ask<{ estimatedApy?: string | number }>(
          'getLbtcEstimatedApy',
          '/apy',
        );
        return readDecimal(estimatedApy)?.toFixed();
      },
    });
  }

  getNetworkFeeSignature(evmAddress: string): Promise<NetworkFeeSignature> {
    return this.#ask('getNetworkFeeSignature', '/network-fee-signature', { address: evmAddress });
  }

  /** What the owner of an Ethereum address signs to let the partner take its fee (EIP-712). */
  buildNetworkFee(fee: string, now = Date.now()): string {
    const types = {
      EIP712Domain: [
        { name: 'name', type: 'string' },
        { name: 'version', type: 'string' },
        { name: 'chainId', type: 'uint256' },
        { name: 'verifyingContract', type: 'address' },
      ],
      feeApproval: [
        { name: 'chainId', type: 'uint256' },
        { name: 'fee', type: 'uint256' },
        { name: 'expiry', type: 'uint256' },
      ],
    };
    return JSON.stringify({
      types,
      primaryType: 'feeApproval',
      domain: {
        name: 'Lombard Staked Bitcoin',
        version: '1',
        chainId: LOMBARD_CHAIN_ID,
        verifyingContract: this.getLbtcContractAddress(),
      },
      message: {
        chainId: LOMBARD_CHAIN_ID,
        fee: new BigNumber(fee).shiftedBy(SATOSHI_DECIMALS).toFixed(0, BigNumber.ROUND_UP),
        expiry: toUnix(now + FEE_LIFETIME_MS),
      },
    });
  }

  buildDestination = (evmAddress: string): string =>
    `Send the LBTC for my deposits to ${evmAddress} on chain ${LOMBARD_CHAIN_ID}.`;

  /** Nothing until somebody has asked for one. */
  async getDepositBtcAddress(evmAddress: string): Promise<string | undefined> {
    const { btcAddress } = await this.#ask<{ btcAddress?: string }>(
      'getDepositBtcAddress',
      '/deposit-address',
      {
        address: evmAddress,
        partnerId: Config.getLombardPartnerId(),
      },
    );
    return btcAddress;
  }

  /** Keeps the address that there is: only the new signature is stored. */
  async getOrGenerateDepositBtcAddress(
    evmAddress: string,
    signature: string,
    typedData: string,
  ): Promise<string | undefined> {
    const known = await this.getDepositBtcAddress(evmAddress);
    if (!known) return this.#generate({ address: evmAddress, signature, typedData });
    await this.#send('storeNetworkFeeSignature', '/network-fee-signature', {
      address: evmAddress,
      signature,
      typedData,
    });
    return known;
  }

  generateDepositBtcAddressByDestinationSignature = (evmAddress: string, signature: string) =>
    this.#generate({ address: evmAddress, signature, message: this.buildDestination(evmAddress) });

  async #generate(body: object): Promise<string | undefined> {
    const { btcAddress } = await this.#send<{ btcAddress?: string }>(
      'generateDepositBtcAddress',
      '/deposit-address',
      { ...body, partnerId: Config.getLombardPartnerId() },
    );
    return btcAddress;
  }

  buildClaim = (rawPayload: string, proof: string) => ({
    to: this.getLbtcContractAddress(),
    data: encodeLbtcCall('mint', [rawPayload, proof]),
  });

  buildUnstake = (scriptPubKey: string, lbtcAmount: string) => ({
    to: this.getLbtcContractAddress(),
    data: encodeLbtcCall('redeem', [
      `0x${scriptPubKey}`,
      new BigNumber(lbtcAmount).shiftedBy(SATOSHI_DECIMALS).toFixed(0),
    ]),
  });

  async getDepositsByAddress(evmAddress: string): Promise<LombardDeposit[]> {
    const { deposits } = await this.#ask<{ deposits?: LombardDeposit[] }>(
      'getDepositsByAddress',
      '/deposits',
      {
        address: evmAddress,
      },
    );
    if (!Array.isArray(deposits)) throw new Error('LombardClient.getDepositsByAddress: no list of deposits');
    return deposits;
  }

  async getUnstakesByAddress(evmAddress: string): Promise<LombardUnstake[]> {
    const { unstakes } = await this.#ask<{ unstakes?: LombardUnstake[] }>(
      'getUnstakesByAddress',
      '/unstakes',
      {
        address: evmAddress,
      },
    );
    if (!Array.isArray(unstakes)) throw new Error('LombardClient.getUnstakesByAddress: no list of unstakes');
    return unstakes;
  }

  #ask<T>(method: string, path: string, params?: Record<string, unknown>): Promise<T> {
    return report(method, this.#fetcher.get<T>(path, { ...getEnvironment(), ...params }));
  }

  #send<T>(method: string, path: string, body: object): Promise<T> {
    return report(method, this.#fetcher.post<T>(path, { ...getEnvironment(), ...body }));
  }
}

/** Every request names it. */
const getEnvironment = () => ({ env: Config.getLombardEnvironment(), chainId: LOMBARD_CHAIN_ID });

function report<T>(method: string, answer: Promise<T>): Promise<T> {
  return answer.catch(error => {
    SentryWrapper.reportError(error, { domain: SentryDomain.BtcStake, caller: method });
    throw error;
  });
}

export const getLombardClient = lazy(
  () => new LombardClient(new AxiosFetcher(Config.getLombardApiUrl()), getAPICache()),
);
