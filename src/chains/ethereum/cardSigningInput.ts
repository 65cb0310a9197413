/** Builds the input of the cards' Ethereum package, for each kind of request. */
import type { SignMessageData, SignTransactionData, SignTypedDataData } from 'coin-packages/ethereum/evmCoin';
import type {
  EIP1559Transaction as EIP1559Form,
  LegacyTransaction as LegacyForm,
} from 'coin-packages/ethereum/transaction';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { createSignTxData } from '../wallet/cardCoins';
import type { EvmGas, EvmTokenInfo } from './evmRawData';
import { getEvmProviderRegistry } from './provider';
import { parseHexNonce, toHexQuantity } from './transaction';

type Callback = (() => void) | undefined;

/** Amounts and prices in wei: decimal texts, or hexadecimal ones with "0x". */
export interface CardTransaction extends Omit<EvmGas, 'gasLimit'> {
  /** Of the signing key. */
  keyId: string;
  /**
   * Used only to look up the nonce when none is given.
   */
  from: string;
  to: string;
  value: string;
  /**
   * Becomes the gasLimit of the card's form.
   */
  gas?: string;
  data?: string;
  /** Hexadecimal, with or without "0x". */
  nonce?: string;
  tokenInfo?: Pick<EvmTokenInfo, 'symbol' | 'decimals'>;
}

/** Without a card's ID, the one that is in use signs. */
const prepSigner = (
  keyId: string,
  confirmingCallback: Callback,
  authorizedCallback: Callback,
  cardId: string | undefined,
) => createSignTxData(getAddrIndexInDecimals(keyId), { confirmingCallback, authorizedCallback, cardId });

/**
 * Shared steps for both fee models. prepSignData joins the signer's data with the form from
 * prepTransaction, which each subclass builds by adding its own prices to the common fields.
 */
abstract class BaseTransaction<Form extends LegacyForm | EIP1559Form> {
  constructor(
    protected readonly chainId: number,
    protected readonly transaction: CardTransaction,
    private readonly rpcUrl: EvmConfig['rpcUrl'],
  ) {}

  abstract prepTransaction(): Promise<Form>;

  async prepSignData(
    confirmCB?: Callback,
    authorizedCB?: Callback,
    cardId?: string,
  ): Promise<SignTransactionData<Form>> {
    // Awaited before the transaction is prepared, so if this fails, the node isn't asked for a
    // nonce.
    const signer = await prepSigner(this.transaction.keyId, confirmCB, authorizedCB, cardId);
    return { ...signer, transaction: await this.prepTransaction() };
  }

  /** Includes the sender's pending transactions. */
  async getNonce(from: string): Promise<string> {
    // Nonces start at 0, so the number of transactions is the next free nonce: after 5, pending
    // ones included, it is 5.
    const provider = getEvmProviderRegistry().getOrCreateByUrl(this.rpcUrl);
    return toHexQuantity(String(await provider.getTransactionCount(from, 'pending')));
  }

  protected async prepCommonFields() {
    const { from, to, value, gas, data, nonce, tokenInfo } = this.transaction;
    // A given nonce is parsed as hexadecimal first and passed on as decimal text: "10" means 16,
    // and handing it over directly would make it ten. The text "0" counts as given; only a missing
    // or empty nonce is requested from the node.
    return {
      chainId: this.chainId,
      nonce: nonce ? toHexQuantity(String(parseHexNonce(nonce))) : await this.getNonce(from),
      gasLimit: toHexQuantity(gas),
      to,
      value: toHexQuantity(value),
      data,
      option: { info: { symbol: tokenInfo?.symbol, decimals: tokenInfo?.decimals } },
    };
  }
}

/** With replay protection (EIP-155). */
export class LegacyTransaction extends BaseTransaction<LegacyForm> {
  /**
   * One price pays for all the gas, so gasPrice is all that is added.
   */
  async prepTransaction(): Promise<LegacyForm> {
    return { ...(await this.prepCommonFields()), gasPrice: toHexQuantity(this.transaction.gasPrice) };
  }
}

export class EIP1559Transaction extends BaseTransaction<EIP1559Form> {
  /**
   * The card's package has other names for the two prices: the tip cap is the priority fee, and
   * the fee cap is the most that is paid per unit of gas, tip included.
   */
  async prepTransaction(): Promise<EIP1559Form> {
    const { maxFeePerGas, maxPriorityFeePerGas } = this.transaction;
    return {
      ...(await this.prepCommonFields()),
      gasTipCap: toHexQuantity(maxPriorityFeePerGas),
      gasFeeCap: toHexQuantity(maxFeePerGas),
    };
  }
}

/**
 * Needs no chain ID, nonce or node: the message goes to the card's package unchanged, next to the
 * signer's data.
 */
export const PersonalSign = {
  async prepSignMessageData(
    keyId: string,
    message: string,
    confirmCB?: Callback,
    authorizedCB?: Callback,
    cardId?: string,
  ): Promise<SignMessageData> {
    return { ...(await prepSigner(keyId, confirmCB, authorizedCB, cardId)), message };
  },
};

/**
 * Works like PersonalSign, but passes on structured data, whose type is left unknown and isn't
 * checked here.
 */
export const TypedData = {
  async prepSignTypedData(
    keyId: string,
    typedData: unknown,
    confirmCB?: Callback,
    authorizedCB?: Callback,
    cardId?: string,
  ): Promise<SignTypedDataData> {
    return { ...(await prepSigner(keyId, confirmCB, authorizedCB, cardId)), typedData };
  },
};
