import type { EvmConfig } from '@/services/coins/evmNetworks';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { findEvmAccount } from './chain';
import { requirePayment } from './ethereumClassicApiAdapter';
import type { EvmSignRequest } from './evmRawData';
import { signByDigest } from './signByDigest';
import { toHexQuantity } from './transaction';

/** Signs for all EVM chains on the Ro card. */
export class RoEvmSdkAdapter extends RoAccountSdkAdapter {
  constructor(private readonly config: EvmConfig) {
    super(config.mainCoinType, findEvmAccount(config.mainCoinType));
  }

  signData(request: EvmSignRequest): Promise<string> {
    return signByDigest(this.config.chainId, request.rawData, digest =>
      this.signRecoverable(request, digest),
    );
  }
}

/** Plain payments only, as on the other cards. */
export class RoEthereumClassicSdkAdapter extends RoEvmSdkAdapter {
  override async signData({ rawData, ...callbacks }: EvmSignRequest): Promise<string> {
    requirePayment(rawData);
    const { fee } = rawData;
    // Decimal here, but hexadecimal on other EVM chains.
    const nonce = fee?.nonce && toHexQuantity(fee.nonce);
    return super.signData({ ...callbacks, rawData: { ...rawData, fee: { ...fee, nonce } } });
  }
}
