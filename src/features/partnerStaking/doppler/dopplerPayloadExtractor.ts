/** Recognises what was signed on the partner's page: a deposit, a withdrawal or something else. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { Interface } from 'ethers';
import { isHexBytes } from '@/chains/ripple/memos';
import { LEAST_PAYMENT, type XrplMemo } from '@/chains/ripple/xrplRawData';
import type { RawData } from '@/chains/wallet/rawData';
import { getMainCoin, isEvmToken, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { getDecimal } from '@/services/coins/coinLookup';
import { readForeignAmount } from '@/utils/amounts';
import { lazy } from '@/utils/singleton';

/**
 * What the page had signed. The optional parts are checked when they are read, so a payload may
 * lack an address as long as nobody asks for userAddress.
 */
export interface DopplerSignedPayload {
  /** The transaction's hash. */
  signedResult: string;
  signContext: {
    selectedAddress?: { address?: string };
    rawData?: RawData & { memos?: XrplMemo[] };
  };
}

/**
 * Common reading of a payload, with the chain's own rules left to the subclasses. Amounts and
 * actions are getters computed from rawData at each access, so nothing has to be called first. An
 * action can be recognised while its amount stays undefined, so callers that need an amount should
 * test the amount.
 */
abstract class DopplerPayloadExtractor {
  protected abstract readonly name: string;

  constructor(
    readonly payload: DopplerSignedPayload,
    readonly decimals: number,
  ) {}

  abstract readonly isStakeAction: boolean;
  abstract readonly isUnstakeAction: boolean;
  /** In coin units. */
  abstract readonly stakeAmount: string | undefined;
  abstract readonly unstakeAmount: string | undefined;

  get txId(): string {
    return this.payload.signedResult;
  }

  get userAddress(): string {
    // An empty address is refused like a missing one.
    const address = this.payload.signContext.selectedAddress?.address;
    if (!address) throw new Error(`${this.name} >>> selectedAddress.address is null`);
    return address;
  }

  get rawData() {
    const { rawData } = this.payload.signContext;
    if (!rawData) throw new Error(`${this.name} >>> signContext.rawData is null`);
    return rawData;
  }
}

/**
 * The first four bytes of the calldata name the function. They are compared as text, so these have
 * to stay in lower case with the 0x prefix.
 */
const DEPOSIT = '0xb6b55f25';
const WITHDRAW = '0x2e1a7d4d';

/**
 * Has to describe the same functions as the two selectors above. A selector without its function
 * here would be recognised as an action, but its amount would come out undefined.
 */
const getVaultInterface = lazy(
  () => new Interface(['function deposit(uint256 assets)', 'function withdraw(uint256 assets)']),
);

export class EvmDopplerPayloadExtractor extends DopplerPayloadExtractor {
  protected readonly name = 'EvmDopplerPayloadExtractor';

  get isStakeAction(): boolean {
    return this.#selector === DEPOSIT;
  }

  get isUnstakeAction(): boolean {
    return this.#selector === WITHDRAW;
  }

  get stakeAmount(): string | undefined {
    return this.isStakeAction ? this.#decodeVaultAmount() : undefined;
  }

  get unstakeAmount(): string | undefined {
    return this.isUnstakeAction ? this.#decodeVaultAmount() : undefined;
  }

  /**
   * Ten characters are 0x and the eight hex digits of the four bytes. A transaction without data
   * gives an empty string, which equals neither selector.
   */
  get #selector(): string {
    return this.rawData.data?.slice(0, 10) ?? '';
  }

  /**
   * Shifts the first argument from smallest units to coin units: with 18 decimals,
   * 1500000000000000000 becomes 1.5. Calldata that is cut off makes the parser throw. This is
   * logged and gives undefined, so that an odd transaction doesn't break the page's flow.
   */
  #decodeVaultAmount(): string | undefined {
    const { data = '' } = this.rawData;
    try {
      const call = getVaultInterface().parseTransaction({ data });
      return call ? moveDecimal(String(call.args[0]), -this.decimals) : undefined;
    } catch (error) {
      console.warn(
        'EvmDopplerPayloadExtractor.decodeVaultAmount >>> failed to decode calldata:',
        data,
        error,
      );
      return undefined;
    }
  }
}

/**
 * A missing or unreadable amount counts as zero, so it is not positive.
 */
const isPositive = (amount: string | undefined): boolean => Number(readForeignAmount(amount) ?? 0) > 0;

/** A deposit pays into the vault. A withdrawal pays a minimum, with the real amount in its first memo. */
export class XrplDopplerPayloadExtractor extends DopplerPayloadExtractor {
  protected readonly name = 'XrplDopplerPayloadExtractor';

  /**
   * The minimum that a withdrawal pays is positive too, so the amount alone doesn't prove a
   * deposit. A payment of 0.000001 is a deposit without a memo, but a withdrawal with the memo
   * 2500000.
   */
  get isStakeAction(): boolean {
    return isPositive(this.rawData.amount) && !this.isUnstakeAction;
  }

  /**
   * Both conditions are needed. A payment of 25 with a numeric memo remains a deposit, because it
   * is above the minimum.
   */
  get isUnstakeAction(): boolean {
    return (
      Number(readForeignAmount(this.rawData.amount) ?? 0) <= Number(LEAST_PAYMENT) &&
      isPositive(this.#readMemo())
    );
  }

  get stakeAmount(): string | undefined {
    return this.isStakeAction ? this.rawData.amount : undefined;
  }

  get unstakeAmount(): string | undefined {
    return this.isUnstakeAction ? this.#readMemo() : undefined;
  }

  /**
   * The memo holds a whole number of units as hex-encoded text. For XRP, 2500000 becomes 2.5 with
   * 6 decimals. The hex check comes first because hexToBytes throws on other input. Text that
   * isn't a number, such as 'hi', gives undefined.
   */
  #readMemo(): string | undefined {
    const data = this.rawData.memos?.[0]?.memoData;
    if (!data || !isHexBytes(data)) return undefined;
    const units = readForeignAmount(new TextDecoder().decode(hexToBytes(data)));
    return units && moveDecimal(units, -this.decimals);
  }
}

/** The partner uses this many decimals for RLUSD, unlike the ledger. */
const XRPL_TOKEN_DECIMALS = 18;

/**
 * Picks the reader and its decimals by coin. Callers have to pass the vault's coin rather than the
 * coin paid: an RLUSD withdrawal is an XRP payment, and read with XRP's 6 decimals its memo would
 * give an amount a million million times too high.
 */
export function createDopplerPayloadExtractor(
  coinType: CoinType,
  payload: DopplerSignedPayload,
): DopplerPayloadExtractor {
  if (isEvmToken(coinType)) return new EvmDopplerPayloadExtractor(payload, getDecimal(coinType));
  if (getMainCoin(coinType) === CoinType.XRP) {
    const decimals = isToken(coinType) ? XRPL_TOKEN_DECIMALS : getDecimal(coinType);
    return new XrplDopplerPayloadExtractor(payload, decimals);
  }
  throw new Error(
    `DopplerPayloadExtractorProvider >>> createDopplerPayloadExtractor: Unsupported coinType ${coinType}`,
  );
}
