import { AdaRawDataMapper } from '@/chains/cardano/adaRawData';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';

/** Where a text can be signed without an application that asks for it. */
export const SupportedNetworks: readonly CoinType[] = [CoinType.ADA];

export interface MessageToSign {
  mainCoinType: CoinType;
  message: string;
  address: string;
  index: number;
}

export function mapRawData({ mainCoinType, ...request }: MessageToSign): RawData {
  if (mainCoinType === CoinType.ADA) return AdaRawDataMapper.mapRawDataFromSigningMessage(request);
  throw new Error(`SignMessagePresenter.mapRawData: unsupported mainCoinType ${mainCoinType}`);
}
