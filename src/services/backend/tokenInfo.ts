/** A token's name, symbol and decimals: from the backend, or from the node of a network that the user added. */
import * as v from 'valibot';
import { getCoinTypeFromTokenInfoNetwork } from '@/coins/backendSymbols';
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import { getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { readTokenDecimals, readTokenName, readTokenSymbol } from '@/coins/foreignToken';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { getChainAccess } from '@/services/nodes/chainAccess';
import { maybe, readAnswer } from '@/utils/schema';
import { type GqlDocument, gql } from './gql';
import { GqlErrors } from './gqlErrors';
import { request } from './request';

export interface TokenInfoRecord {
  tokenName: string;
  symbol: string;
  /** As a decimal text. */
  decimals: string;
  /** Only if it was requested. */
  base64Icon?: string;
  /** The queried network, or the coin type of a custom network. */
  network: TokenInfoNetwork | CoinType;
}

export interface TokenInfoInput {
  address: string;
  network: TokenInfoNetwork;
}

/** Names and symbols are written by the token's maker, so they are cleaned. */
const token = v.object({
  tokenName: v.optional(v.pipe(v.unknown(), v.transform(readTokenName)), ''),
  symbol: v.optional(v.pipe(v.unknown(), v.transform(readTokenSymbol)), ''),
  decimals: v.pipe(v.unknown(), v.transform(readTokenDecimals), v.number(), v.transform(String)),
  base64Icon: maybe(v.string()),
});

/**
 * Null is allowed, so that an unknown token leads to the error of querySingleTokenInfo and not to
 * a schema error.
 */
const tokenInfoAnswer = v.object({ getTokenInfo: v.nullish(token) });

type TokenInfoDocument = GqlDocument<{ arg: { network: TokenInfoNetwork; contractAddress: string } }>;

/**
 * Both documents take the same variables and are read by the same schema, in which the icon may be
 * missing.
 */
const TOKEN_INFO: TokenInfoDocument = gql`query ($arg: TokenInfoInput!) {
  getTokenInfo(arg: $arg) { tokenName symbol decimals base64Icon }
}`;

const TOKEN_INFO_WITHOUT_ICON: TokenInfoDocument = gql`query ($arg: TokenInfoInput!) {
  getTokenInfo(arg: $arg) { tokenName symbol decimals }
}`;

const log = (text: string) => console.log(`Marovel API - querySingleTokenInfo >>> ${text}`);

/**
 * Checks the address, asks the backend and reads the answer. Resolves only with a complete record;
 * an invalid address, a failed request and an unknown token all reject.
 */
async function querySingleTokenInfo(
  query: TokenInfoDocument,
  { address, network }: TokenInfoInput,
): Promise<TokenInfoRecord> {
  try {
    const coinType = getCoinTypeFromTokenInfoNetwork(network);
    // Comes before the request, so an address that doesn't fit the network costs none. This
    // matters for getTokenInfos, which tries one address on every network.
    if (!(await getChainAccess().isTokenAddress(coinType, address))) {
      throw new Error(`Marovel API - getSingleTokenInfo >>> ${address} is not available for ${network}.`);
    }
    const arg = { network, contractAddress: address };
    log(`arg:${JSON.stringify(arg)}`);
    // Resolves even if the answer has errors, so they have to be looked at below.
    const reply = await request({ query, variables: { arg } });
    log(`${network} result:${JSON.stringify(reply.data)}`);
    const info = reply.data
      ? readAnswer(tokenInfoAnswer, reply.data, 'getTokenInfo').getTokenInfo
      : undefined;
    // Usable token data wins, even if errors came with it. The answer doesn't name the network, so
    // it's added from the input.
    if (info) return { ...info, network };
    // The message is the same whether the backend reported errors or just knew no token; the cause
    // tells the two apart.
    throw new Error(`Marovel API - querySingleTokenInfo >>> ${network} tokeInfo is not available.`, {
      cause: reply.errors?.length ? new GqlErrors(reply.errors) : undefined,
    });
  } catch (error) {
    console.warn(`Marovel API - querySingleTokenInfo >>> ${network} error:${error}`);
    throw error;
  }
}

export const getSingleTokenInfo = (input: TokenInfoInput) => querySingleTokenInfo(TOKEN_INFO, input);

export const getSingleTokenInfoWithoutBase64Icon = (input: TokenInfoInput) =>
  querySingleTokenInfo(TOKEN_INFO_WITHOUT_ICON, input);

/** One record for each network that has a token at this address. */
export async function getTokenInfos({ address }: { address: string }): Promise<TokenInfoRecord[]> {
  // allSettled, because most rejections are expected here: with Promise.all, the first network
  // without the token would discard the others' results.
  const answers = await Promise.allSettled(
    Object.values(TokenInfoNetwork).map(network => getSingleTokenInfo({ address, network })),
  );
  // Keeps the order of the networks in the table. Rejections are dropped whatever their reason, so
  // an empty list can also mean that requests failed.
  const found = answers.flatMap(answer => (answer.status === 'fulfilled' ? [answer.value] : []));
  console.log(`Marovel API - getTokenInfos >>> tokenInfos: ${JSON.stringify(found, null, 2)}`);
  return found;
}

/** Reads the contract itself: the backend doesn't know custom networks. */
export async function getCustomEvmTokenInfo(input: {
  address: string;
  coinType: CoinType;
}): Promise<TokenInfoRecord> {
  console.log(`getCustomEvmTokenInfo input=${JSON.stringify(input)}`);
  const { address, coinType } = input;
  // Checked outside the try block, so this message reaches the caller without the wrapping below.
  if (!getCustomEvmService().getCustomEvm(coinType)) {
    throw new Error(`getCustomEvmTokenInfo customEvm not found. coinType=${coinType}`);
  }
  try {
    const contract = await getChainAccess().getErc20Contract(getTokenType(coinType, address));
    // ethers returns integers as bigint, so each value is turned into text before the schema reads
    // it.
    const read = async (name: string) => String(await contract.getFunction(name)());
    // The three calls run side by side, and all must succeed: a contract that lacks one of them
    // gives an error, not a partial record.
    const [decimals, tokenName, symbol] = await Promise.all([read('decimals'), read('name'), read('symbol')]);
    const said = { tokenName, symbol, decimals, base64Icon: '' };
    // Goes through the same schema as the backend's answers, so names are cleaned alike and
    // decimals end up as text, such as "6". The coin type takes the place of the network.
    const output = { ...readAnswer(token, said, 'getCustomEvmTokenInfo'), network: coinType };
    console.log(`getCustomEvmTokenInfo output=${JSON.stringify(output)}`);
    return output;
  } catch (error) {
    // Adds the input to the message and keeps the original error as the cause.
    throw new Error(`getCustomEvmTokenInfo get an error=${error}, input=${JSON.stringify(input)}`, {
      cause: error,
    });
  }
}
