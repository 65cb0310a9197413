import { sha1 as sha1Of } from '@noble/hashes/legacy.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { decodeErc20TransferUnits, isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { moveDecimal, weiToEth } from '@/coins/units';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { CardTypeMapper, QDFlowType } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { InvalidCardError } from '../errors/cardErrors';
import type { ConnectedCardInfo } from './cardInfo';

/** The SHA-1 digest of a text, in hex. */
export const sha1 = (data: string, encoding: 'hex' | 'utf8'): string =>
  bytesToHex(sha1Of(encoding === 'hex' ? hexToBytes(data) : utf8ToBytes(data)));

/** The card's screen shows at most this many digits before the decimal point. */
const MOST_INTEGER_DIGITS = 8;

/** The oldest Ro firmware that this app supports. */
const LOWEST_RO_VERSION = 13;

export interface EvmAmounts {
  /** In the chain's smallest unit: decimal digits, or hex with "0x". */
  value?: string;
  /** Call data. */
  data?: string;
  tokenDecimals?: string | number;
}

export const CardUtils = {
  isAmountLengthExceedHardwareLimit: (amount: string | number): boolean =>
    new BigNumber(amount).integerValue(BigNumber.ROUND_DOWN).toFixed().length > MOST_INTEGER_DIGITS,

  /** Whether the card's screen would cut the amount. Returns false on errors, so that they don't block the payment. */
  isEvmTxAmountExceedHardwareLimit({ value = '', data, tokenDecimals }: EvmAmounts): boolean {
    try {
      const isTooLong = CardUtils.isAmountLengthExceedHardwareLimit;
      if (data && tokenDecimals !== undefined && isErc20Transfer(data)) {
        const units = decodeErc20TransferUnits(data).toString();
        if (isTooLong(moveDecimal(units, -Number(tokenDecimals)))) return true;
      }
      return isTooLong(weiToEth(value));
    } catch (error) {
      console.error('isEvmTxAmountExceedHardwareLimit error=', error);
      SentryWrapper.reportError(error, {
        domain: SentryDomain.AppCore,
        caller: 'isEvmTxAmountExceedHardwareLimit',
        extras: { value, data, tokenDecimals },
      });
      return false;
    }
  },

  isQuendalionUvoOrM: (flow: QDFlowType): boolean =>
    flow === QDFlowType.QDUFlow || flow === QDFlowType.QDMFlow,
  isQuendalionRo: (flow: QDFlowType): boolean => flow === QDFlowType.QDRFlow,
  isQuendalionHOT: (flow: QDFlowType): boolean => flow === QDFlowType.SWFlow,
  isQuendalionUvoOrRo: (flow: QDFlowType): boolean =>
    flow === QDFlowType.QDUFlow || flow === QDFlowType.QDRFlow,

  validateRoCard({ cardId, SEVersion }: Pick<ConnectedCardInfo, 'cardId' | 'SEVersion'>): void {
    if (!cardId || !CardTypeMapper.isRoCard(cardId) || SEVersion < LOWEST_RO_VERSION) {
      throw new InvalidCardError(`Card ${cardId || 'without an ID'}, version ${SEVersion}`);
    }
  },

  /** The status word of a refused command, for both card SDKs. Empty for other errors. */
  parseAPDUError: (error: unknown): string =>
    /(?:returnCode|failed status code): ([a-z\d]{4})/i.exec(messageOf(error))?.[1] ?? '',

  /** The card answered with an error status word, so the link works. */
  isRefusal: (error: unknown): boolean => CardUtils.parseAPDUError(error) !== '',

  /** The user rejected the request on the card. */
  isRefusedByPerson: (error: unknown): boolean => CardUtils.parseAPDUError(error).toLowerCase() === '7f00',

  /** The card already has a seed. */
  isWalletExisting: (error: unknown): boolean => CardUtils.parseAPDUError(error) === '6881',

  /** The card doesn't know this app, or the pairing password is wrong. */
  isStranger: (error: unknown): boolean => CardUtils.parseAPDUError(error) === '6982',

  /** The card is already paired with this app. */
  isPairedAlready: (error: unknown): boolean => CardUtils.parseAPDUError(error).toLowerCase() === '6a80',

  /** A random password, for cards that are paired without asking the user for one. */
  genPairingPassword: (): string =>
    Array.from(crypto.getRandomValues(new Uint8Array(8)), byte => byte % 10).join(''),
};
