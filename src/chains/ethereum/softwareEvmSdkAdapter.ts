/*
 * Signs the digest of an EVM request with a key that is opened inside the callback, so only once
 * there is a digest to sign. Chain ID and account come from the same config, which ties each
 * instance to one network.
 */
import type { EvmConfig } from '@/services/coins/evmNetworks';
import { BaseSoftwareSdkAdapter } from '../wallet/softwareSdkAdapter';
import { findEvmAccount } from './chain';
import type { EvmSignRequest } from './evmRawData';
import { signDigest } from './signature';
import { signByDigest } from './signByDigest';

/** Signs for all EVM chains with the software wallet's keys. */
export class SoftwareEvmSdkAdapter extends BaseSoftwareSdkAdapter {
  constructor(private readonly config: EvmConfig) {
    super(config.mainCoinType, findEvmAccount(config.mainCoinType));
  }

  signData({ rawData }: EvmSignRequest): Promise<string> {
    return signByDigest(this.config.chainId, rawData, async digest => {
      const { privateKey } = await this.openKey(rawData, 'SoftwareEvmSdkAdapter.signData');
      return signDigest(digest, privateKey);
    });
  }
}
