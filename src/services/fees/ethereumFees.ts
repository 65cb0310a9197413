/** The prices that the backend suggests for Ethereum. */
import { type GqlDocument, gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';

interface Speeds<Price> {
  lowGasPrice: Price;
  mediumGasPrice: Price;
  highGasPrice: Price;
}

/** In gwei; "0" while nobody knows. */
export type LegacyTxFee = Speeds<string>;

export interface FeeCaps {
  maxFeePerGas: string;
  maxPriorityFeePerGas: string;
}

/** In gwei; "0" while nobody knows. */
export type Eip1559TxFee = Speeds<FeeCaps>;

export type ApiTxFee = LegacyTxFee | Eip1559TxFee;

export interface FeeVariables {
  material: { addresses: string[]; cryptoCurrency: 'ETH' };
}

type BySpeed<Price> = Partial<Record<'fast' | 'standard' | 'slow', Price | null>> | null;

interface FeeData<Params> {
  getTxParams?: { txParamInfo?: { ETH?: ({ txParams?: Params | null } | null)[] | null } | null } | null;
}

export type LegacyFeeData = FeeData<{ legacyFee?: BySpeed<string> }>;
export type Eip1559FeeData = FeeData<{ eip1559Fee?: BySpeed<Partial<FeeCaps>> }>;

export const GET_ETH_LEGACY_FEE: GqlDocument<LegacyFeeData, FeeVariables> =
  gql`query Tx($material: Material) {
  getTxParams(material: $material) {
    txParamInfo { ETH { txParams { legacyFee { fast standard slow } } } }
  }
}`;

export const GET_EIP_1559_FEE: GqlDocument<Eip1559FeeData, FeeVariables> = gql`query Tx($material: Material) {
  getTxParams(material: $material) {
    txParamInfo {
      ETH {
        txParams {
          eip1559Fee {
            fast { maxFeePerGas maxPriorityFeePerGas }
            standard { maxFeePerGas maxPriorityFeePerGas }
            slow { maxFeePerGas maxPriorityFeePerGas }
          }
        }
      }
    }
  }
}`;

export const queryFee = async <Data>(
  query: GqlDocument<Data, FeeVariables>,
  variables: FeeVariables,
): Promise<Data> => (await getCoinGqlClient().queryDataOrThrow({ query, variables })).data;

const firstParams = <Params>(data?: FeeData<Params>): Params | null | undefined =>
  data?.getTxParams?.txParamInfo?.ETH?.[0]?.txParams;

export function readLegacyFee(data?: LegacyFeeData): LegacyTxFee {
  const fee = firstParams(data)?.legacyFee;
  return {
    lowGasPrice: fee?.slow || '0',
    mediumGasPrice: fee?.standard || '0',
    highGasPrice: fee?.fast || '0',
  };
}

const readCaps = (caps?: Partial<FeeCaps> | null): FeeCaps => ({
  maxFeePerGas: caps?.maxFeePerGas || '0',
  maxPriorityFeePerGas: caps?.maxPriorityFeePerGas || '0',
});

export function readEip1559Fee(data?: Eip1559FeeData): Eip1559TxFee {
  const fee = firstParams(data)?.eip1559Fee;
  return {
    lowGasPrice: readCaps(fee?.slow),
    mediumGasPrice: readCaps(fee?.standard),
    highGasPrice: readCaps(fee?.fast),
  };
}

/** Whether the backend has answered yet. */
export function hasSuggestions({ mediumGasPrice }: ApiTxFee): boolean {
  const price = typeof mediumGasPrice === 'string' ? mediumGasPrice : mediumGasPrice.maxFeePerGas;
  return Number(price) > 0;
}
