/** The partner that holds staked Bitcoin and issues LBTC on Ethereum for it. */
import type * as v from 'valibot';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { Config } from '@/platform/config/config';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { type APICache, getAPICache } from '@/services/backend/apiCache';
import { networkNow } from '@/services/backend/networkTime';
import {
  AxiosFetcher,
  FetcherError,
  type QueryParameters,
  unlessMissing,
} from '@/services/http/axiosFetcher';
import { insist } from '@/services/http/unanswered';
import {
  isSwitchedOn,
  LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY,
  LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY,
} from '@/services/staking/developerSwitches';
import { BigNumber } from '@/utils/decimal';
import { decimal, maybe, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { DAY, SECOND, toUnix } from '@/utils/time';
import { requireDerived } from './depositAddress';
import {
  type BasculeStatus,
  encodeClaim,
  encodeRedemption,
  LBTC_CHAIN_ID,
  type RedeemTerms,
  readBasculeStatus,
  readMintingTerms,
  readRedeemTerms,
  readSigningDomain,
  SATOSHI_DECIMALS,
} from './lbtcContract';
import {
  type DepositAddress,
  depositAddresses,
  depositPage,
  ETHEREUM,
  type ExchangeRatio,
  exchangeRatio,
  findDepositAddress,
  generatedAddress,
  type LombardDeposit,
  type LombardUnstake,
  MIN_STAKE_SATOSHI,
  type NetworkFeeSignature,
  networkFeeSignature,
  ratios,
  savedSignature,
  unstakePage,
  yieldAnswer,
} from './records';

/** How long a signed fee approval is valid. */
const FEE_LIFETIME_MS = DAY;
const PAGE_LENGTH = 1000;
/** Some pages are covered while they wait. */
const LONGEST_WAIT_MS = 10 * SECOND;

/** The partner issues no LBTC to this Ethereum address. */
export class SanctionedAddressError extends Error {
  override readonly name = 'SanctionedAddressError';
}

export class LombardClient {
  readonly #fetcher: AxiosFetcher;
  readonly #cache: APICache;

  constructor(fetcher: AxiosFetcher, cache: APICache) {
    this.#fetcher = fetcher;
    this.#cache = cache;
  }

  getLbtcContractAddress = (): string => getTokenAddress(CoinType.ETH_LBTC);

  getMinStakeAmount = (): string =>
    isSwitchedOn(LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY)
      ? '0'
      : moveDecimal(String(MIN_STAKE_SATOSHI), -SATOSHI_DECIMALS);

  getMintingTerms = () => reported('getMintingTerms', readMintingTerms());

  async getRedeemTerms(): Promise<RedeemTerms> {
    const told = await reported('getRedeemTerms', readRedeemTerms());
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
        const { token_ratio } = await this.#get('getExchangeRatio', ratios, '/ratio');
        const found = token_ratio.find(({ name }) => name === 'TOKEN_SYMBOL_STLBTC');
        if (!found) throw new Error('LombardClient.getExchangeRatio: No result for token LBTC');
        const ratio = { BTCTokenRatio: found.price, tokenBTCRatio: found.ratio };
        return readAnswer(exchangeRatio, ratio, 'LombardClient.getExchangeRatio');
      },
    });
  }

  getLbtcEstimatedApy(): Promise<string | undefined> {
    return this.#cache.fetchWithCache({
      schema: maybe(decimal),
      storageKey: 'LombardClient.getLbtcEstimatedApy.result',
      apiCall: async () => {
        const params = { partner_id: getPartnerId() };
        const path = '/analytics/estimated-apy';
        return (await this.#get('getLbtcEstimatedApy', yieldAnswer, path, params)).lbtc_estimated_apy;
      },
    });
  }

  /** Empty, and so expired, if the user has never signed. */
  getNetworkFeeSignature = (evmAddress: string): Promise<NetworkFeeSignature> =>
    this.#get('getNetworkFeeSignature', networkFeeSignature, '/claimer/get-user-signature', {
      user_destination_address: evmAddress,
      chain_id: LBTC_CHAIN_ID,
      token_address: this.getLbtcContractAddress(),
    });

  /** The typed data (EIP-712) that an Ethereum address signs to let the partner take its fee. */
  async buildNetworkFee(evmAddress: string, fee: string): Promise<string> {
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
      // Not signed: the partner wants to read there who did.
      account: evmAddress,
      types,
      primaryType: 'feeApproval',
      domain: await reported('readSigningDomain', readSigningDomain()),
      message: {
        chainId: LBTC_CHAIN_ID,
        fee: new BigNumber(fee).shiftedBy(SATOSHI_DECIMALS).toFixed(0, BigNumber.ROUND_UP),
        expiry: toUnix(networkNow() + FEE_LIFETIME_MS),
      },
    });
  }

  /** The partner compares this sentence letter by letter. */
  buildDestination = (): string => `destination chain id is ${LBTC_CHAIN_ID}`;

  /** As the partner says. */
  async #findDepositAddress(evmAddress: string): Promise<DepositAddress | undefined> {
    const path = `/address/destination/${ETHEREUM}/${evmAddress}`;
    const params = { asc: false, referralId: getPartnerId() };
    const told = await unlessMissing(this.#get('getDepositBtcAddress', depositAddresses, path, params));
    return told && findDepositAddress(told, evmAddress);
  }

  /** Undefined until one was requested. Throws if it isn't for this Ethereum address, whatever the partner says. */
  async getDepositBtcAddress(evmAddress: string): Promise<string | undefined> {
    const told = await this.#findDepositAddress(evmAddress);
    return told && reported('getDepositBtcAddress', requireDerived(evmAddress, told));
  }

  /**
   * Keeps an existing address: only the new signature is stored. Nothing is paid into the address that this returns, so
   * it isn't verified: Bitcoin that the partner has already needs the signature in any case.
   */
  async getOrGenerateDepositBtcAddress(
    evmAddress: string,
    signature: string,
    typedData: string,
  ): Promise<string> {
    // Who has signed doesn't have to sign again for a lost answer.
    const known = await insist(() => this.#findDepositAddress(evmAddress));
    if (!known) return this.#generate(evmAddress, signature, { eip_712_data: typedData });
    const params = {
      typed_data: typedData,
      signature,
      user_destination_address: evmAddress,
      token_address: this.getLbtcContractAddress(),
    };
    const sent = this.#fetcher.post('/api/v1/claimer/save-user-signature', undefined, { params });
    const answer = sent.catch(error => {
      if (!isAlreadyApproved(error)) throw error;
      return { status: 'success' };
    });
    await reported('storeNetworkFeeSignature', answer, savedSignature);
    return known.btc_address;
  }

  generateDepositBtcAddressByDestinationSignature = (evmAddress: string, signature: string) =>
    this.#generate(evmAddress, signature);

  async #generate(evmAddress: string, signature: string, signed?: { eip_712_data: string }): Promise<string> {
    const sent = this.#fetcher.post('/api/v1/address/generate', {
      to_address: evmAddress,
      to_address_signature: signature,
      to_chain: ETHEREUM,
      token_address: this.getLbtcContractAddress(),
      partner_id: getPartnerId(),
      nonce: 0,
      ...signed,
    });
    const answer = sent.catch(error => {
      throw isSanctioned(error) ? new SanctionedAddressError() : error;
    });
    return (await reported('generateDepositBtcAddress', answer, generatedAddress)).address;
  }

  buildClaim = (rawPayload: string, proof: string) => ({
    to: this.getLbtcContractAddress(),
    data: encodeClaim(rawPayload, proof),
  });

  async buildUnstake(scriptPubKey: string, lbtcAmount: string) {
    const units = new BigNumber(lbtcAmount).shiftedBy(SATOSHI_DECIMALS).toFixed(0);
    return { to: this.getLbtcContractAddress(), data: await encodeRedemption(scriptPubKey, units) };
  }

  /** Undefined if the partner lists nothing at all for the address. */
  async getDepositsByAddress(evmAddress: string): Promise<LombardDeposit[] | undefined> {
    const path = `/address/outputs-v2/${evmAddress}`;
    const all = await this.#getAll('getDepositsByAddress', depositPage, path);
    return all?.filter(({ isForLbtc }) => isForLbtc);
  }

  async getUnstakesByAddress(evmAddress: string): Promise<LombardUnstake[] | undefined> {
    const path = `/address/unstakes/${evmAddress}`;
    const all = await this.#getAll('getUnstakesByAddress', unstakePage, path);
    return all?.filter(({ isLbtcForBtc }) => isLbtcForBtc);
  }

  /** By payload. Deposits whose status couldn't be read are missing. */
  async getBasculeDepositStatusMap(rawPayloads: string[]): Promise<Record<string, BasculeStatus>> {
    const read = async (payload: string) =>
      [payload, await reported('getBasculeDepositStatus', readBasculeStatus(payload))] as const;
    const results = await Promise.allSettled(rawPayloads.map(read));
    return Object.fromEntries(
      results.flatMap(result => (result.status === 'fulfilled' ? [result.value] : [])),
    );
  }

  #get<S extends v.GenericSchema>(
    method: string,
    schema: S,
    path: string,
    params?: QueryParameters,
  ): Promise<Read<S>> {
    return reported(
      method,
      this.#fetcher.get(`/api/v1${path}`, params, { timeout: LONGEST_WAIT_MS }),
      schema,
    );
  }

  async #getAll<Entry>(
    method: string,
    schema: v.GenericSchema<unknown, { entries?: Entry[]; has_more: boolean }>,
    path: string,
  ): Promise<Entry[] | undefined> {
    let all: Entry[] | undefined;
    for (;;) {
      const params = { limit: PAGE_LENGTH, offset: all?.length ?? 0 };
      const { entries, has_more } = await this.#get(method, schema, path, params);
      if (entries) all = [...(all ?? []), ...entries];
      if (!has_more || !entries?.length) return all;
    }
  }
}

/** The partner gives no deposit address to a wallet that it doesn't know. What it holds already can still be taken out. */
export const isLombardOffered = (): boolean => !!Config.getLombardPartnerId();

/** Undefined if it isn't set: the partner rejects empty parameters. */
const getPartnerId = (): string | undefined => Config.getLombardPartnerId() || undefined;

const isSanctioned = (error: unknown): boolean =>
  error instanceof FetcherError &&
  JSON.stringify(error.errorBody ?? '').includes('destination address is under sanctions');

/** For example, after a lost answer: one approval is in force, and no second one is taken. */
const isAlreadyApproved = (error: unknown): boolean =>
  error instanceof FetcherError &&
  error.httpCode === 409 &&
  (error.errorBody as { code?: unknown } | undefined)?.code === 6;

function reported<T>(method: string, answer: Promise<T>): Promise<T>;
function reported<S extends v.GenericSchema>(
  method: string,
  answer: Promise<unknown>,
  schema: S,
): Promise<Read<S>>;
/** Reads an answer, and reports a failure. */
async function reported(
  method: string,
  answer: Promise<unknown>,
  schema?: v.GenericSchema,
): Promise<unknown> {
  try {
    const told = await answer;
    return schema ? readAnswer(schema, told, `LombardClient.${method}`) : told;
  } catch (error) {
    if (!(error instanceof SanctionedAddressError))
      SentryWrapper.reportError(error, { domain: SentryDomain.BtcStake, caller: method });
    throw error;
  }
}

export const getLombardClient = lazy(
  () => new LombardClient(new AxiosFetcher(Config.getLombardApiUrl()), getAPICache()),
);
