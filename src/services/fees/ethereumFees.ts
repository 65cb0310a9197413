/** The gas prices that the backend suggests for Ethereum. */
import * as v from 'valibot';
import { type GqlDocument, gql } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { amount, maybe, placesOf } from '@/utils/schema';

/**
 * Generic because a speed has a single price in the legacy form and a pair of caps in the other.
 * The backend's slow, standard and fast become low, medium and high.
 */
interface Speeds<Price> {
  lowGasPrice: Price;
  mediumGasPrice: Price;
  highGasPrice: Price;
}

/** In gwei; "0" while unknown. */
export type LegacyTxFee = Speeds<string>;

export interface FeeCaps {
  maxFeePerGas: string;
  maxPriorityFeePerGas: string;
}

/** In gwei; "0" while unknown. */
export type Eip1559TxFee = Speeds<FeeCaps>;

export type ApiTxFee = LegacyTxFee | Eip1559TxFee;

export interface FeeVariables {
  material: { addresses: string[]; cryptoCurrency: 'ETH' };
}

/**
 * A price that is missing or malformed becomes "0" by itself, so it doesn't make the whole answer
 * invalid.
 */
const price = v.optional(v.fallback(amount, '0'), '0');

/** What both responses have in common. */
const answerOf = <Params extends v.GenericSchema>(params: Params) =>
  v.object({
    getTxParams: v.object({
      txParamInfo: v.object({ ETH: placesOf(v.object({ txParams: params })) }),
    }),
  });

const speeds = v.object({ slow: price, standard: price, fast: price });
const caps = v.object({ maxFeePerGas: price, maxPriorityFeePerGas: price });
const legacyAnswer = answerOf(v.object({ legacyFee: speeds }));
/**
 * Unlike a legacy price, a whole speed may be absent here; readEip1559Fee then puts NO_CAPS in its
 * place.
 */
const eip1559Answer = answerOf(
  v.object({ eip1559Fee: v.object({ slow: maybe(caps), standard: maybe(caps), fast: maybe(caps) }) }),
);

export const GET_ETH_LEGACY_FEE: GqlDocument<FeeVariables> = gql`query Tx($material: Material) {
  getTxParams(material: $material) {
    txParamInfo { ETH { txParams { legacyFee { fast standard slow } } } }
  }
}`;

export const GET_EIP_1559_FEE: GqlDocument<FeeVariables> = gql`query Tx($material: Material) {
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

/**
 * Returns the data unchecked. The reader that belongs to the query has to check its shape.
 */
export const queryFee = async (query: GqlDocument<FeeVariables>, variables: FeeVariables): Promise<unknown> =>
  (await getCoinGqlClient().queryDataOrThrow({ query, variables })).data;

/**
 * One object that several speeds may share, so a result must not be changed in place.
 */
const NO_CAPS: FeeCaps = { maxFeePerGas: '0', maxPriorityFeePerGas: '0' };

/**
 * Doesn't throw on bad data: without an argument, or with an answer of another shape, all three
 * prices are "0". Only the first entry for ETH is read.
 */
export function readLegacyFee(data?: unknown): LegacyTxFee {
  const { output, success } = v.safeParse(legacyAnswer, data);
  const fee = success ? output.getTxParams.txParamInfo.ETH[0]?.txParams.legacyFee : undefined;
  return {
    lowGasPrice: fee?.slow ?? '0',
    mediumGasPrice: fee?.standard ?? '0',
    highGasPrice: fee?.fast ?? '0',
  };
}

/**
 * Works like readLegacyFee, with a pair of zeros for each speed that is unknown.
 */
export function readEip1559Fee(data?: unknown): Eip1559TxFee {
  const { output, success } = v.safeParse(eip1559Answer, data);
  const fee = success ? output.getTxParams.txParamInfo.ETH[0]?.txParams.eip1559Fee : undefined;
  return {
    lowGasPrice: fee?.slow ?? NO_CAPS,
    mediumGasPrice: fee?.standard ?? NO_CAPS,
    highGasPrice: fee?.fast ?? NO_CAPS,
  };
}

/** Whether the backend has sent prices. */
export function hasSuggestions({ mediumGasPrice }: ApiTxFee): boolean {
  // The medium speed stands for all: if it is "0", the answer is false even with a high price of
  // "30". Of the caps, only maxFeePerGas counts.
  const price = typeof mediumGasPrice === 'string' ? mediumGasPrice : mediumGasPrice.maxFeePerGas;
  return Number(price) > 0;
}
