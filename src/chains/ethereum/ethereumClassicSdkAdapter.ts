/*
 * Signs plain Ethereum Classic payments with a card. A request is first checked and turned into
 * the package's hexadecimal fields, then the card's key is compared with the sender, and only then
 * is the card asked to sign. The address index found for the sender serves both the comparison and
 * the signature, so the two can't refer to different keys.
 */
import ETC, { type EtcSigningData } from 'coin-packages/etc/etc';
import { CoinType } from '@/coins/coinType.table';
import { getAddrIndexInDecimals } from '@/coins/keyId';
import { ethToWei } from '@/coins/units';
import type { QDFlowType } from '@/utils/cardId';
import { ObjectUtils } from '@/utils/objects';
import { isSameText } from '@/utils/texts';
import { CardAccountSdkAdapter } from '../wallet/cardAccountSdkAdapter';
import { createSignTxData } from '../wallet/cardCoins';
import { domainCode, withSigningFacts } from '../wallet/convertToSystemError';
import { findEvmAccount } from './chain';
import { requirePayment } from './ethereumClassicApiAdapter';
import type { EvmRawData, EvmSignRequest } from './evmRawData';
import { toHexQuantity } from './transaction';

const NAME = 'EthereumClassicSdkAdapter.signData';

/** The package's number format, from decimal or hexadecimal. */
const toHex = (quantity: string): string => toHexQuantity(quantity).slice(2);

/**
 * The fee must be complete by now, as a missing field throws instead of getting a default. An
 * amount of 0.5 becomes 500000000000000000 wei and then "6f05b59d3b20000".
 */
function toSigningData({ toAddress, amount, fee }: EvmRawData): EtcSigningData {
  const required = (name: 'gasLimit' | 'gasPrice' | 'nonce') =>
    ObjectUtils.checkNotNull(fee?.[name], `${NAME} >>> ${name} is required.`);
  return {
    gasLimit: toHex(required('gasLimit')),
    gasPrice: toHex(required('gasPrice')),
    nonce: toHex(required('nonce')),
    to: toAddress,
    value: toHex(ethToWei(amount)),
  };
}

/** Ethereum Classic on cards: plain payments only. */
export class EthereumClassicSdkAdapter extends CardAccountSdkAdapter<ETC> {
  constructor(flow: QDFlowType) {
    super(CoinType.ETC, flow, findEvmAccount(CoinType.ETC), new ETC());
  }

  /** Resolves to the signed transaction. */
  async signData({ rawData, ...callbacks }: EvmSignRequest): Promise<string> {
    // The signing data has no field for call data, so without this check a call would be signed as
    // a bare payment.
    requirePayment(rawData);
    const signingData = toSigningData(rawData);
    const addressIndex = getAddrIndexInDecimals(await this.getFromAddressKeyId(rawData.fromAddress));
    const path = 'src/chains/ethereum/ethereumClassicSdkAdapter';
    const facts = { domainCode: domainCode.ETC, replacesDomain: true, path, inputData: rawData, signingData };
    return withSigningFacts(facts, async () => {
      // This comes before the signing session is prepared, so a wrong card fails without asking
      // the user to confirm anything.
      await this.#requireKeyOf(rawData.fromAddress, addressIndex);
      const { transport, appPrivateKey, appId, confirmCB, authorizedCB } = await createSignTxData(
        addressIndex,
        { ...callbacks, cardId: this.cardId },
      );
      const data = { ...signingData, confirmCB, authorizedCB };
      return this.getSdkUvo().signTransaction(transport, appPrivateKey, appId, addressIndex, data);
    });
  }

  /** Throws when the card holds another wallet. */
  async #requireKeyOf(address: string, index: number): Promise<void> {
    // The from address isn't part of what is signed. With another key the signature would still be
    // valid, but for a payment from a different account.
    const extendedKey = await this.getExtendedKey();
    if (!isSameText(await this.getAddressByExtendedKey({ extendedKey, index }), address))
      throw new Error(`${NAME} >>> the card does not hold the key of the from address`);
  }
}
