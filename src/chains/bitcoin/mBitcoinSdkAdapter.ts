/*
 * Signs UTXO payments of Bitcoin, Litecoin and Bitcoin Cash on an M card. COINS holds what differs
 * between the coins, and showsChange reads the same table to tell the display whether the change
 * will appear. signData checks and builds the payment first. Then #sign opens the key, registers
 * the change and picks the parameter for the outputs. In one card run it sends the outputs and a
 * record for each input, and the signatures become the transaction in hex.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { getTransportByCardId } from 'card/registry';
import type { Transport } from 'card-sdk';
import { rlpToHex } from 'card-sdk/tx/rlp';
import { SignatureType } from 'card-sdk/tx/signatureForms';
import { readCashAddress, ScriptType } from 'coin-packages/bitcoin/chains';
import { twice } from 'coin-packages/bitcoin/digests';
import type { UtxoPayment } from 'coin-packages/bitcoin/library';
import { setChangeKeyId } from 'qdm-sdk/apdu/tx';
import { generalAuthorization, signCommand } from 'qdm-sdk/authorization';
import { newVersions } from 'qdm-sdk/update/newVersions';
import { VERSION } from 'qdm-sdk/version.table';
import { getSEVersion, isAvailable } from 'qdm-sdk/versions';
import { CoinType } from '@/coins/coinType.table';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { messageOf } from '@/utils/texts';
import { requireAccount } from '../chains';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { CardTooOldError } from '../wallet/errors';
import { MAccountSdkAdapter } from '../wallet/mAccountSdkAdapter';
import { type MCardRun, signOnMCard } from '../wallet/signOnMCard';
import type { BtcRawData, BtcSignRequest } from './btcRawData';
import { toPayment } from './payment';
import { requireUtxoCoin } from './utxoCoins';

/** What the card takes for each coin. */
interface MUtxoCoin {
  domainCode: string;
  readType: number;
  /** The command's parameter for the recipient's address format, which the card then displays. */
  partOfOutputs(toAddress: string, transport: Transport): Promise<string>;
  /** The card recognizes its own change and doesn't display it. */
  knowsChange: boolean;
}

/**
 * For a coin without an entry, the constructor throws, while showsChange answers true.
 */
const COINS: Readonly<Record<CoinType, MUtxoCoin | undefined>> = {
  [CoinType.BTC]: {
    domainCode: domainCode.BTC,
    readType: 0x01,
    // Case is ignored: both "bc1q…" and "BC1Q…" give '0C', while "1…" or "3…" gives '01'. BECH32
    // is declared further down, which works because this function only runs once the module has
    // loaded.
    partOfOutputs: async toAddress => (/^bc1/i.test(toAddress) ? BECH32.BTC : '01'),
    knowsChange: true,
  },
  [CoinType.LTC]: {
    domainCode: domainCode.LTC,
    readType: 0x02,
    async partOfOutputs(toAddress, transport) {
      if (/^ltc1/i.test(toAddress)) return BECH32.LTC;
      // The card is only asked about 'A3' for addresses that start with "M". Without it they get
      // '04', like those that start with "L" or "3".
      return toAddress.startsWith('M') && (await isAvailable(transport, 'A3')) ? '06' : '04';
    },
    knowsChange: false,
  },
  [CoinType.BCH]: {
    domainCode: domainCode.BCH,
    readType: 0x91,
    partOfOutputs: async toAddress => (readCashAddress(toAddress) ? '05' : '01'),
    knowsChange: true,
  },
};

/** Whether a card with this firmware shows the change beside the payment. */
export const showsChange = (mainCoinType: CoinType, seVersion = 0): boolean =>
  !COINS[mainCoinType]?.knowsChange || seVersion < VERSION.RULES.A4.SE;

/** The form of bech32 addresses, which early firmware doesn't know. Only the card can tell whether it does. */
const BECH32 = { BTC: '0C', LTC: '0D' };
/**
 * This is matched against the text of the error, so it depends on how the message is worded.
 */
const UNKNOWN_FORM = /status code: (6a80|6a86|6b00|6d00)/i;

async function sendOutputs({ transport, send }: MCardRun, outputs: string, part: string): Promise<void> {
  try {
    await send(outputs, part);
  } catch (error) {
    // Both have to hold: a bech32 parameter and one of these status codes. A failure with '01' or
    // '05' is passed on unchanged, whatever its code.
    const isUnknown = Object.values(BECH32).includes(part) && UNKNOWN_FORM.test(messageOf(error));
    // The version is only asked for after such a failure. On a card that is recent enough, the
    // original error goes on to the caller.
    if (isUnknown && (await getSEVersion(transport)) < newVersions.secureElement)
      throw new CardTooOldError(`Need Card Version ${newVersions.secureElement}`);
    throw error;
  }
}

const INPUT_SIGNATURE = '02';
const INPUT_RECORD = '03';
/**
 * Uint8Array.of keeps the lowest eight bits, so 256 would silently become 0. With at most 255
 * inputs, the highest index is 254.
 */
const byte = (value: number) => Uint8Array.of(value);

/** Signs for Bitcoin, Litecoin and Bitcoin Cash on the M card, input by input. */
export class MBitcoinSdkAdapter extends MAccountSdkAdapter {
  readonly #coin: MUtxoCoin;
  /** The input index has one byte. */
  override readonly mostInputs = 0xff;

  constructor(mainCoinType: CoinType) {
    super(mainCoinType, requireAccount(mainCoinType));
    const coin = COINS[mainCoinType];
    // Failing here means that #coin is set in each adapter that exists.
    if (!coin) throw new Error(`MBitcoinSdkAdapter >>> not support coinType=${mainCoinType}`);
    this.#coin = coin;
  }

  override validate({ fee }: BtcRawData): void {
    // A missing fee or list counts as 0 and passes. In signData, toPayment then throws the error
    // that names what is missing.
    const count = fee?.selectedUtxos?.length ?? 0;
    if (count > this.mostInputs) throw new MassTooLargeError(`M cards sign no ${count} inputs`);
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: BtcSignRequest): Promise<string> {
    const { rawData } = request;
    // This check and toPayment both come before #sign opens the key, so 256 inputs or a missing
    // fee fail without reaching that step.
    this.validate(rawData);
    const index = await this.getFromAddressIndex(rawData.fromAddress, rawData.index);
    const payment = toPayment(rawData, index);
    const path = 'src/chains/bitcoin/mBitcoinSdkAdapter';
    return withSigningFacts(
      { domainCode: this.#coin.domainCode, path, inputData: rawData, signingData: payment },
      () => this.#sign(payment, request),
    );
  }

  async #sign(payment: UtxoPayment, request: BtcSignRequest): Promise<string> {
    const { rawData } = request;
    const { keyId, publicKey } = await this.openKey(rawData);
    const { bitcoin } = await import('coin-packages/utxo/library');
    // This has to precede the signing run, whose outputs already contain the change. When amount
    // and fee use up the inputs exactly, there is no change and nothing to register.
    if (payment.change) await this.#registerChange(keyId);
    const part = await this.#coin.partOfOutputs(rawData.toAddress, getTransportByCardId(this.cardId));
    const { chain } = requireUtxoCoin(this.mainCoinType);
    return bitcoin.signReadablePayment(chain, payment, hexToBytes(publicKey), (messages, outputs) =>
      signOnMCard(
        SignatureType.DER,
        async run => {
          // The outputs go to the card again before each input. Two inputs make the order outputs,
          // input 0, outputs, input 1. The signatures are later matched to the inputs by position,
          // so this order must stay.
          for (const [number, message] of messages.entries()) {
            await sendOutputs(run, bytesToHex(outputs), part);
            await this.#sendInput(run, keyId, number, message);
          }
        },
        request,
      ),
    );
  }

  /** The app's signature of the record is sent first. */
  async #sendInput({ send }: MCardRun, keyId: string, number: number, message: Uint8Array): Promise<void> {
    // Input 0 goes in as the byte 00, not as the empty string by which RLP writes the number zero.
    const record = rlpToHex([
      byte(number),
      twice(message),
      byte(this.#coin.readType),
      hexToBytes(keyId),
      message,
    ]);
    // The signature covers the record together with P1 '03', the same pair that the next command
    // sends. Changing one without the other breaks the match.
    await send(await signCommand('TX_PREPARE', { data: record, P1: INPUT_RECORD }), INPUT_SIGNATURE);
    await send(record, INPUT_RECORD);
  }

  /** Tells the card which output is change. Older firmware displays the change like any other output. */
  async #registerChange(keyId: string): Promise<void> {
    const transport = getTransportByCardId(this.cardId);
    // The coin is checked first: for Litecoin, the card isn't asked at all.
    if (!this.#coin.knowsChange || !(await isAvailable(transport, 'A4'))) return;
    const { scriptType } = requireUtxoCoin(this.mainCoinType);
    const P1 = scriptType === ScriptType.P2SH_P2WPKH ? '01' : '00';
    // The sender's key id serves for the change, because toPayment gives inputs and change the
    // same address index. P1 has to be the same here and in the command below.
    const signature = await generalAuthorization(transport, 'SET_CHANGE_KEYID', { data: keyId, P1 });
    await setChangeKeyId(transport, keyId + signature, P1);
  }
}
