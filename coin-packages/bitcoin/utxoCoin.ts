/*
 * Turns a payment request into a signed transaction of the Bitcoin family. Public keys are read
 * from the card first, because the unsigned transaction is built from them. The chain, script
 * type, token and firmware then decide on a route: which card script runs, which arguments all
 * inputs share, and which fields each input adds. The card returns one signature per input, and
 * these are joined with the unsigned transaction. Inputs have to keep the request's order
 * throughout, since paths are matched to them by position.
 */
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { CardType, coin, info, tx, utils } from 'card-sdk';
import { PathType } from 'card-sdk/commands.table';
import { scripts } from 'maker-data/bitcoin/scripts.table';
import { numberField } from '../engine/argument';
import { type Item, requireUvoVersion, signAllOnCard } from '../engine/signOnCard';
import type { SignTxData } from '../engine/signTxData';
import {
  type ArgumentContent,
  getBTCArgument,
  getUSDTArgument,
  getUSDTNewArgument,
  getWitness0Argument,
  getWitness1Argument,
  outPointOf,
  toReverseUintBuffer,
} from './arguments';
import { BITCOIN, BITCOIN_CASH, ScriptType, type UtxoChain } from './chains';
import type { UtxoPayment } from './library';

export type UtxoSignTxData = Omit<SignTxData, 'addressIndex'> & UtxoPayment;

/** Only old Uvo firmware needs the legacy scripts. */
export const shouldUseLegacyUtxoScript = (cardType: CardType, seVersion: number): boolean =>
  cardType === CardType.Uvo && seVersion <= 331;

/**
 * Splits the old firmware once more: 330 and below take other P1 values than 331, though both run
 * the legacy scripts.
 */
export const shouldUseLegacyScript10Or11 = (cardType: CardType, seVersion: number): boolean =>
  cardType === CardType.Uvo && seVersion <= 330;

/** The minimum firmware for paths other than BIP-44, and for taproot, also as the recipient's kind of address. */
const MANY_PURPOSES = 332;
const BIP44 = 44;

/**
 * Whoever holds an input or the change. Without a purpose, 44 applies.
 */
interface Owner {
  addressIndex: number;
  purposeIndex?: number | undefined;
}

/**
 * What differs between the card's scripts: `common` is sent once for the transaction, while
 * `toItem` gives the fields of one input and the command that sends them.
 */
interface Route {
  script: string;
  common: string[];
  toItem(input: SpentInput, position: number): Pick<Item, 'fields' | 'send'>;
}

type SpentInput = ArgumentContent['inputs'][number] & { publicKeyHash: string };

/** Signs for the Bitcoin family on the Uvo and Ro cards: one approval, and one signature per input. */
export class UtxoCoin extends coin.ECDSACoin {
  constructor(readonly chain: UtxoChain) {
    super(chain.coinType);
  }

  /** The signed transaction in hex. */
  async signTransaction(request: UtxoSignTxData): Promise<string> {
    const { scriptType, inputs, output, change, transport } = request;
    // Bitcoin Cash has no segwit.
    if (this.chain === BITCOIN_CASH && scriptType !== ScriptType.P2PKH)
      throw new Error(`Unsupport ScriptType : ${scriptType}`);
    // Loaded on the first signature; the import at the top brings in types alone. A refused script
    // type gets neither here nor to the card.
    const { bitcoin: library } = await import('../utxo/library');
    // The change needs its key too, as its output script is made from it.
    const keys = await this.#readKeys(request, change ? [...inputs, change] : inputs);
    const isTaproot = scriptType === ScriptType.P2TR;
    // A taproot output holds the tweaked key, not the one at the path, so the tweak has to come
    // before any script is built.
    const keyOf = (owner: Owner) => {
      const publicKey = keys.get(keyName(owner)) ?? new Uint8Array();
      return isTaproot ? library.tweak(publicKey) : publicKey;
    };
    const unsigned = library.createUnsignedTransactions(this.chain, request, keyOf);
    const { payload, scriptType: paidType } = library.addressToOutScript(this.chain, output.address);
    // USDT payments don't count here, as they never take the taproot route of a plain payment.
    const paysTaproot = this.chain === BITCOIN && paidType === ScriptType.P2TR && output.token === undefined;
    const hasNewPurpose = inputs.some(({ purposeIndex = BIP44 }) => purposeIndex !== BIP44);
    // Before the scripts' arguments: those of older firmware have no room for it.
    if (isTaproot || paysTaproot || hasNewPurpose) await requireUvoVersion(transport, MANY_PURPOSES);
    const spent = unsigned.inputs.map(
      (input): SpentInput => ({
        ...input,
        publicKeyHash: bytesToHex(library.hash160(input.publicKey)),
      }),
    );

    const pathType = isTaproot ? PathType.BIP340 : PathType.BIP32;
    const pathOf = ({ addressIndex, purposeIndex }: Owner) =>
      utils.getPath(this.coinType, addressIndex, 5, pathType, purposeIndex);
    const content: ArgumentContent = {
      scriptType,
      inputs: spent,
      output: { scriptType: paidType, payload, value: BigInt(output.value), token: output.token },
      change: change && { value: BigInt(change.value), path: await pathOf(change) },
    };
    const route = this.#chooseRoute(content, transport.cardType, await info.getSEVersion(transport));
    // The path comes from the request and the fields from the unsigned transaction, so both lists
    // must have the same order. The fallback satisfies the type check for an index that might not
    // exist.
    const items = spent.map(async (input, position) => ({
      path: await pathOf(inputs[position] ?? { addressIndex: 0 }),
      ...route.toItem(input, position),
    }));
    const signatures = await signAllOnCard(
      { ...request, addressIndex: 0 },
      {
        script: route.script,
        common: ['00', ...route.common],
        items: await Promise.all(items),
        signatureType: tx.SignatureType.DER,
      },
    );
    return library.composeFinalTransaction(unsigned, signatures, this.chain.hashTypeOfCards);
  }

  /** Most payments spend from one address, so each key is only read once. */
  async #readKeys({ transport, appPrivateKey, appId }: UtxoSignTxData, owners: readonly Owner[]) {
    const keys = new Map<string, Uint8Array>();
    for (const owner of owners) {
      // Owners that differ only in leaving out purpose 44 share a name, and so a single read.
      if (keys.has(keyName(owner))) continue;
      const { addressIndex, purposeIndex } = owner;
      const key = await this.getPublicKey(transport, appPrivateKey, appId, addressIndex, purposeIndex);
      keys.set(keyName(owner), hexToBytes(key));
    }
    return keys;
  }

  /**
   * The order of the cases matters: taproot first, then segwit on firmware that has the newer
   * scripts, and the older scripts for what is left. Those include P2PKH on every chain, and
   * Litecoin's nested segwit even on new firmware.
   */
  #chooseRoute(content: ArgumentContent, cardType: CardType, seVersion: number): Route {
    const { scriptType, output } = content;
    const isBitcoin = this.chain === BITCOIN;
    const hasToken = output.token !== undefined;
    if (isBitcoin && scriptType === ScriptType.P2TR && !hasToken) {
      return {
        script: scripts.WITNESS1,
        common: getWitness1Argument(content),
        // A taproot signature covers the outpoints and values of all inputs together, so an input
        // only adds its position.
        toItem: (_, position) => ({
          fields: [bytesToHex(toReverseUintBuffer(position, 4))],
          send: tx.command.executeUtxoSegmentScript,
        }),
      };
    }
    const isPlain = scriptType === ScriptType.P2PKH;
    if (isBitcoin && !isPlain && !shouldUseLegacyUtxoScript(cardType, seVersion)) {
      return {
        script: hasToken ? scripts.USDT_WITNESS0 : scripts.WITNESS0,
        common: hasToken ? getUSDTNewArgument(content) : getWitness0Argument(content),
        // The parts of a BIP 143 digest that differ per input: the outpoint, the script code and
        // the value. The script code is that of P2PKH even for segwit keys; its 0x19 is the
        // length, 25 bytes.
        toItem: input => ({
          fields: [
            bytesToHex(outPointOf(input)),
            `1976a914${input.publicKeyHash}88ac`,
            bytesToHex(toReverseUintBuffer(input.value, 8)),
          ],
          send: tx.command.executeUtxoSegmentScript,
        }),
      };
    }
    const script = hasToken ? scripts.USDT : scripts[this.chain.symbol];
    const isOldest = shouldUseLegacyScript10Or11(cardType, seVersion);
    // For nested segwit, Uvo 330 gets 11 and Uvo 331 gets 15; P2PKH gets 10 and 14. Ro cards take
    // 14 or 15 whatever their version, since the check for the oldest firmware is for Uvo alone.
    const P1 = isOldest ? (isPlain ? '10' : '11') : isPlain ? '14' : '15';
    return {
      script,
      common: hasToken ? getUSDTArgument(content) : getBTCArgument(content),
      toItem: input => ({
        fields: [
          bytesToHex(outPointOf(input)),
          '00',
          numberField(input.value, 8, 'value'),
          input.publicKeyHash,
        ],
        send: (...parameters) => tx.command.executeUtxoScript(...parameters, P1),
      }),
    };
  }
}

/**
 * Owner 0 without a purpose gives `44/0`.
 */
const keyName = ({ addressIndex, purposeIndex = BIP44 }: Owner) => `${purposeIndex}/${addressIndex}`;
