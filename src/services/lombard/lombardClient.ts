/** The partner that holds staked Bitcoin and issues LBTC on Ethereum for it. */
import * as v from 'valibot';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type APICache, getAPICache } from '@/services/backend/apiCache';
import { AxiosFetcher, FetcherError } from '@/services/http/axiosFetcher';
import {
  isSwitchedOn,
  LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY,
  LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY,
} from '@/services/staking/developerSwitches';
import { BigNumber } from '@/utils/decimal';
import { decimal, maybe, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { DAY, toUnix } from '@/utils/time';
import { encodeLbtcCall } from './lbtcCalls';
import {
  depositAddress,
  deposits,
  type ExchangeRatio,
  exchangeRatio,
  fees,
  type LombardDeposit,
  type LombardFees,
  type LombardUnstake,
  type NetworkFeeSignature,
  networkFeeSignature,
  rates,
  unstakes,
  yieldAnswer,
} from './records';

/** The partner issues LBTC to this app's users only on this chain. */
const LOMBARD_CHAIN_ID = 1;
export const SATOSHI_DECIMALS = 8;

/** The partner's published minimum, in BTC. */
const MIN_STAKE_AMOUNT = '0.0002';
/** How long a signed fee approval is valid. */
const FEE_LIFETIME_MS = DAY;

/** The partner responded, but doesn't know this name. */
const isUnknownThere = (error: unknown): boolean => error instanceof FetcherError && error.httpCode === 404;

export class LombardClient {
  readonly #fetcher: AxiosFetcher;
  readonly #cache: APICache;

  constructor(fetcher: AxiosFetcher, cache: APICache) {
    this.#fetcher = fetcher;
    this.#cache = cache;
  }

  getLbtcContractAddress = (): string => getTokenAddress(CoinType.ETH_LBTC);

  getMinStakeAmount = (): string =>
    isSwitchedOn(LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY) ? '0' : MIN_STAKE_AMOUNT;

  async getFees(): Promise<LombardFees> {
    const told = await this.#ask('getFees', fees, '/fees');
    return isSwitchedOn(LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY)
      ? { ...told, redeemFee: '0', minRedeemAmount: '0' }
      : told;
  }

  /** At most half an hour old. If the request fails, the last known ratio. */
  getExchangeRatio(): Promise<ExchangeRatio> {
    return this.#cache.fetchWithCache({
      schema: exchangeRatio,
      storageKey: 'LombardClient.getExchangeRatio.LBTC.result',
      apiCall: async () => {
        const { LBTC } = await this.#ask('getExchangeRatio', rates, '/rates');
        if (!LBTC) throw new Error('LombardClient.getExchangeRatio: No result for token LBTC');
        return LBTC;
      },
    });
  }

  getLbtcEstimatedApy(): Promise<string | undefined> {
    return this.#cache.fetchWithCache({
      schema: maybe(decimal),
      storageKey: 'LombardClient.getLbtcEstimatedApy.result',
      apiCall: async () => (await this.#ask('getLbtcEstimatedApy', yieldAnswer, '/apy')).estimatedApy,
    });
  }

  /** Empty, and so expired, if the user has never signed. */
  getNetworkFeeSignature = async (evmAddress: string): Promise<NetworkFeeSignature> =>
    (await this.#askAbout(
      'getNetworkFeeSignature',
      networkFeeSignature,
      '/network-fee-signature',
      evmAddress,
    )) ?? {};

  /** The typed data (EIP-712) that an Ethereum address signs to let the partner take its fee. */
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

  /** Undefined until one was requested. */
  async getDepositBtcAddress(evmAddress: string): Promise<string | undefined> {
    const partnerId = Config.getLombardPartnerId();
    const answer = await this.#askAbout(
      'getDepositBtcAddress',
      depositAddress,
      '/deposit-address',
      evmAddress,
      { partnerId },
    );
    return answer?.btcAddress;
  }

  /** Keeps an existing address: only the new signature is stored. */
  async getOrGenerateDepositBtcAddress(
    evmAddress: string,
    signature: string,
    typedData: string,
  ): Promise<string | undefined> {
    const known = await this.getDepositBtcAddress(evmAddress);
    if (!known) return this.#generate({ address: evmAddress, signature, typedData });
    await this.#send('storeNetworkFeeSignature', v.unknown(), '/network-fee-signature', {
      address: evmAddress,
      signature,
      typedData,
    });
    return known;
  }

  generateDepositBtcAddressByDestinationSignature = (evmAddress: string, signature: string) =>
    this.#generate({ address: evmAddress, signature, message: this.buildDestination(evmAddress) });

  async #generate(body: object): Promise<string | undefined> {
    const { btcAddress } = await this.#send('generateDepositBtcAddress', depositAddress, '/deposit-address', {
      ...body,
      partnerId: Config.getLombardPartnerId(),
    });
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

  /** Empty if the partner doesn't know the address. */
  async getDepositsByAddress(evmAddress: string): Promise<LombardDeposit[] | undefined> {
    return (await this.#askAbout('getDepositsByAddress', deposits, '/deposits', evmAddress))?.deposits;
  }

  async getUnstakesByAddress(evmAddress: string): Promise<LombardUnstake[] | undefined> {
    return (await this.#askAbout('getUnstakesByAddress', unstakes, '/unstakes', evmAddress))?.unstakes;
  }

  #ask<S extends v.GenericSchema>(
    method: string,
    schema: S,
    path: string,
    params?: Record<string, unknown>,
  ): Promise<Read<S>> {
    return read(method, schema, this.#fetcher.get(path, { ...getEnvironment(), ...params }));
  }

  /** Undefined if the partner doesn't know the address: nobody has staked from it yet. */
  async #askAbout<S extends v.GenericSchema>(
    method: string,
    schema: S,
    path: string,
    address: string,
    params?: Record<string, unknown>,
  ): Promise<Read<S> | undefined> {
    try {
      return await this.#ask(method, schema, path, { address, ...params });
    } catch (error) {
      if (!isUnknownThere(error)) throw error;
      console.log(`LombardClient.${method} >>> nothing there for ${address}`);
      return undefined;
    }
  }

  #send<S extends v.GenericSchema>(method: string, schema: S, path: string, body: object): Promise<Read<S>> {
    return read(method, schema, this.#fetcher.post(path, { ...getEnvironment(), ...body }));
  }
}

/** Sent with every request. */
const getEnvironment = () => ({ env: Config.getLombardEnvironment(), chainId: LOMBARD_CHAIN_ID });

async function read<S extends v.GenericSchema>(
  method: string,
  schema: S,
  answer: Promise<unknown>,
): Promise<Read<S>> {
  try {
    return readAnswer(schema, await answer, `LombardClient.${method}`);
  } catch (error) {
    if (!isUnknownThere(error))
      SentryWrapper.reportError(error, { domain: SentryDomain.BtcStake, caller: method });
    throw error;
  }
}

export const getLombardClient = lazy(
  () => new LombardClient(new AxiosFetcher(Config.getLombardApiUrl()), getAPICache()),
);
