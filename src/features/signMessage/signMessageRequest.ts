import { AdaRawDataMapper } from '@/chains/cardano/adaRawData';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';

/** The networks on which users can sign a text themselves, not only at the request of an app. */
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
