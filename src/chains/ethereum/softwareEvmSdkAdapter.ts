import { getAddress, hexlify, SigningKey } from 'ethers';
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { ObjectUtils } from '@/utils/objects';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { toEvmAddress } from './address';
import { findEvmAccount } from './chain';
import type { EvmRawData, EvmSignRequest } from './evmRawData';
import { signByDigest } from './signByDigest';

/** Signs for every EVM chain with the phone's own keys. */
export class SoftwareEvmSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor(private readonly config: EvmConfig) {
    super(config.mainCoinType, findEvmAccount(config.mainCoinType));
  }

  signData({ rawData }: EvmSignRequest): Promise<string> {
    return signByDigest(this.config.chainId, rawData, async digest =>
      (await this.#openKey(rawData)).sign(digest),
    );
  }

  /** The key of the address that the request names: what an application asks for is never signed by another. */
  async #openKey({ index, fromAddress }: EvmRawData): Promise<SigningKey> {
    const position = ObjectUtils.checkNotNil(index, 'SoftwareEvmSdkAdapter.signData >>> invalid index');
    const { publicKey, privateKey } = await this.getNodeFromPath(`${this.getPath()}/0/${position}`);
    if (!publicKey || !privateKey) throw new Error('SoftwareEvmSdkAdapter.signData >>> a node without keys');
    if (toEvmAddress(publicKey) !== getAddress(fromAddress.toLowerCase()))
      throw new Error('SoftwareEvmSdkAdapter.signData >>> key of the index does not match the from address');
    return new SigningKey(hexlify(privateKey));
  }
}
