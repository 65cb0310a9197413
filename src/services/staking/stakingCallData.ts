/*
 * Gets the call data for a staking or vault contract from the backend as one string. The action is
 * translated into a transaction type, and the coin's symbol is used three times: in the request's
 * material, as a field name in the query and as the key under which the answer is read. These have
 * to be the same symbol, or the answer doesn't fit the schema. An unknown action or a symbol that
 * can't be a field name throws before anything is sent.
 */
import * as v from 'valibot';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import type { CoinType } from '@/coins/coinType.table';
import type { GqlDocument } from '@/services/backend/gql';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import type { Material } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { requireAnswer } from '@/services/http/unanswered';
import { maybe, readAnswer } from '@/utils/schema';

/**
 * Several actions share a type: `Deposit` and `GauntletDeposit` are both a deposit to the backend.
 * An action that isn't listed here is refused.
 */
const TX_TYPES: Readonly<Record<string, TxType>> = {
  Unstake: TxType.undelegate,
  Approve: TxType.approve,
  Deposit: TxType.deposit,
  GauntletDeposit: TxType.deposit,
  Withdraw: TxType.withdraw,
  GauntletWithdraw: TxType.withdraw,
  Redeem: TxType.redeem,
  GauntletRedeem: TxType.redeem,
  Refund: TxType.refund,
};

function mapTxType(action: string): TxType {
  const txType = TX_TYPES[action];
  if (!txType) throw new Error(`mapTxType >>> unsupport action:${action}`);
  return txType;
}

/**
 * The schema is built for each call, since the symbol is a key in it.
 */
const callDataAnswer = (symbol: string) =>
  v.object({
    getTxParams: v.object({
      txParamInfo: v.object({
        [symbol]: v.array(v.object({ txParams: v.object({ txData: maybe(v.string()) }) })),
      }),
    }),
  });

/** The symbol is inserted into the query as a field name, so it must be a valid one. */
function documentFor(symbol: string): GqlDocument<{ material: Material }> {
  // Letters, digits and underscores, with no digit in front: USDC passes, while 1INCH or a symbol
  // with a dash or a brace is refused. Nothing that passes can end the field and change the rest
  // of the query.
  if (!/^[A-Za-z_]\w*$/.test(symbol)) throw new Error(`fetchStakingCallData >>> no symbol: ${symbol}`);
  return `query Tx($material: Material) {
  getTxParams(material: $material) { txParamInfo { ${symbol} { txParams { txData } } } }
}` as GqlDocument<{ material: Material }>;
}

export interface CallDataInput {
  coinType: CoinType;
  from: string;
  /** The action, by its name in the Ethereum requests. */
  action: string;
  /** In coin units. */
  amount: string;
  /**
   * Sent as a list of one, or left undefined if the action has no such address.
   */
  to?: string;
  spender?: string;
  txId?: string;
}

/** Fetches the call data for a staking or vault contract from the backend. It must be checked before it is signed. */
export async function fetchStakingCallData(input: CallDataInput): Promise<string> {
  const { coinType, from, action, amount, to, spender, txId } = input;
  const cryptoCurrency = getApiCoinSymbol(coinType);
  const material: Material = {
    cryptoCurrency,
    currencyType: 'COIN',
    txType: mapTxType(action),
    addresses: [from],
    amountStr: amount,
    tokenId: TokenUtils.getTokenInfo(coinType)?.contractAddress,
    to: to === undefined ? undefined : [to],
    spender,
    txId,
  };
  const { data } = await getCoinGqlClient().queryDataOrThrow({
    query: documentFor(cryptoCurrency),
    variables: { material },
  });
  const { getTxParams } = readAnswer(callDataAnswer(cryptoCurrency), data, 'the call of a contract');
  // Only the first entry for the symbol is read. An empty list gives undefined here.
  const txData = getTxParams.txParamInfo[cryptoCurrency]?.[0]?.txParams.txData;
  // `||` turns an empty or null `txData` into undefined, so it's handled as a missing answer and
  // never returned as a call.
  return requireAnswer(txData || undefined, 'the call of a contract');
}
