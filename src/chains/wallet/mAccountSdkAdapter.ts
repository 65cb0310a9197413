import { bytesToHex } from '@noble/hashes/utils.js';
import type { RlpItem } from 'card-sdk/tx/rlp';
import type { SignatureForms, SignatureType } from 'card-sdk/tx/signatureForms';
import { prepareSEData } from 'card-sdk/tx/signingData';
import type { CoinType } from '@/coins/coinType.table';
import { trimCoinCodeFromKeyId } from '@/coins/keyId';
import { QDFlowType } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';
import { CardAccountSdkAdapter } from './cardAccountSdkAdapter';
import { type ChainAccount, derivePublicKey } from './chain';
import type { RawData, SignRequest } from './rawData';
import { type MCardRun, signOnMCard } from './signOnMCard';

/** The key of one address, on the M card. */
export interface MKey {
  /** The card's ID for the key. */
  keyId: string;
  /** Compressed, in hex. */
  publicKey: string;
}

/** Base class for chains with a secp256k1 account key on the M card. */
export abstract class MAccountSdkAdapter extends CardAccountSdkAdapter<undefined> {
  constructor(
    mainCoinType: CoinType,
    account: ChainAccount,
    /** The coin under which the card has the chain's key. */
    private readonly keyCoin: string = mainCoinType,
  ) {
    super(mainCoinType, QDFlowType.QDMFlow, account, undefined);
  }

  /** Throws before signing when the card holds another wallet. */
  protected async openKey({ fromAddress, index }: RawData): Promise<MKey> {
    const stored = await this.getFromAddressKeyId(fromAddress);
    const addressIndex = await this.getFromAddressIndex(fromAddress, index);
    const publicKey = derivePublicKey(await this.getExtendedKey(), addressIndex);
    if (!isSameText(this.account.toAddress(publicKey), fromAddress))
      throw new Error('The card does not hold the key of the from address');
    return { keyId: this.keyCoin + trimCoinCodeFromKeyId(stored), publicKey: bytesToHex(publicKey) };
  }

  /** Signs one record. Its read type tells the card how to display the payload. */
  protected async signRecord<T extends SignatureType>(
    type: T,
    { keyId }: MKey,
    readType: string,
    payload: RlpItem,
    callbacks: Omit<SignRequest<RawData>, 'rawData'>,
    prepare?: (run: MCardRun) => Promise<void>,
  ): Promise<SignatureForms[T]> {
    const [signature] = await signOnMCard(
      type,
      async run => {
        await prepare?.(run);
        await run.sendSigned(prepareSEData(keyId, payload, readType));
      },
      callbacks,
    );
    if (!signature) throw new Error('The card gave no signature');
    return signature;
  }
}
