/** The backend's data for new transactions, by the kind of chain. */
import { TxType } from '@/services/backend/txType.table';
import type { Material, Params, SimulatedChain } from '../chains/chain';
import { openChain } from '../chains/chains';
import { getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { word } from '../nodes/words';
import { type Asset, findAsset } from './assets';
import { prepareStakingCall } from './staking';

const GWEI = 1_000_000_000n;
const gwei = (wei: bigint) => toCoinUnit(wei, 9);

/** In percent of the node's own price. */
const SPEEDS = { slow: 90n, standard: 100n, fast: 150n };

/**
 * Builds the call that the payment would make, then asks the node for prices, nonce, gas and
 * allowance. The material is the whole request, while from is the one address that this answer is
 * for.
 */
async function evmParams(material: Material, asset: Asset, from: string): Promise<Params> {
  const { txType, to, amountStr, spender } = material;
  const { chain, tokenId, decimals } = asset;
  const node = await getEvmNode(chain);
  const units = toSmallestUnit(amountStr || '0', decimals);
  // Only the first recipient counts. Without one, the sender stands in, so that gas can be
  // estimated before a recipient is known.
  const target = to?.[0];
  const isApproval = txType === TxType.approve;
  // The ERC-20 call: the selector of approve or transfer, then an address and the amount. An
  // approval names the spender, and a transfer the recipient. For the chain's own coin there is no
  // token ID, and so no data.
  const data =
    tokenId &&
    `0x${isApproval ? '095ea7b3' : 'a9059cbb'}${word((isApproval && spender) || (target ?? from))}${word(units)}`;
  // A token payment goes to the contract and carries no value; its recipient is inside the data.
  const call = data
    ? { from, to: tokenId, data }
    : { from, to: target ?? from, value: `0x${units.toString(16)}` };
  // The requests run together, and the names must keep the order of the list. Counting pending
  // transactions gives a second payment the next nonce while the first still waits.
  const [gasPrice, tip, nonce, gas, allowance] = await Promise.all([
    node.call<string>('eth_gasPrice').then(BigInt),
    node.call<string>('eth_maxPriorityFeePerGas').then(BigInt),
    node.call<string>('eth_getTransactionCount', from, 'pending').then(Number),
    // An amount that the sender doesn't have can't be tried out.
    node
      .call<string>('eth_estimateGas', call)
      .then(Number)
      .catch(() => (tokenId ? 65_000 : 21_000)),
    tokenId && spender ? node.getAllowance(tokenId, from, spender) : undefined,
  ]);
  // Makes one entry per speed. A gas price of 20 gwei gives legacy fees of 18, 20 and 30.
  const bySpeed = <T>(tell: (percent: bigint) => T) =>
    Object.fromEntries(Object.entries(SPEEDS).map(([speed, percent]) => [speed, tell(percent)]));
  // With a gas price of 20 gwei and a tip of 2, fast gets 2 * 18 + 3 = 39 at most, of which 3 are
  // the tip. An allowance of zero is still reported; it is undefined only if nobody asked. Data of
  // a staking call takes precedence over that of a transfer.
  return {
    gas: String(gas),
    gasPrice: String(gasPrice),
    nonce: String(nonce),
    allowance: allowance === undefined ? undefined : toCoinUnit(allowance, decimals),
    layer1Fee: { fee: '0.0000021', gas: '1600', gasPrice: String(GWEI) },
    legacyFee: bySpeed(percent => gwei((gasPrice * percent) / 100n)),
    // A block's price may double until the payment is in one.
    eip1559Fee: bySpeed(percent => ({
      maxFeePerGas: gwei(2n * (gasPrice - tip) + (tip * percent) / 100n),
      maxPriorityFeePerGas: gwei((tip * percent) / 100n),
    })),
    txData: (await prepareStakingCall(asset, material, from)) ?? data,
  };
}

/**
 * A chain without a list of fields accepts any. Otherwise the first field listed is required, the
 * others are optional, and fields outside the list are refused. Null counts as not given.
 */
function requireFields(material: Material, { takes }: SimulatedChain = {}): void {
  if (!takes) return;
  const isGiven = (name: string) => (material[name as keyof Material] ?? undefined) !== undefined;
  const unknown = Object.keys(material).filter(
    name => isGiven(name) && !takes.includes(name as keyof Material),
  );
  if (unknown.length || !isGiven(takes[0]))
    throw new Error(`${material.cryptoCurrency} needs ${takes[0]}, and takes no ${unknown.join(', ')}`);
}

/** Lists without an entry are null in the response. */
const isEmpty = (params: unknown) => Array.isArray(params) && !params.length;

/** The data with the field names that the response uses for this chain and its tokens. */
export async function getTxParams(material: Material) {
  const { cryptoCurrency, tokenId, addresses = [], to, amountStr } = material;
  const chain = await openChain(cryptoCurrency);
  requireFields(material, chain);
  const asset = findAsset(cryptoCurrency, tokenId);
  if (!asset) throw new Error(`Unsupported coin/token: ${tokenId || cryptoCurrency}`);
  const ledger = getLedger(cryptoCurrency);
  // The ledger learns the recipient and amount here, because sendTx later hands it just the
  // address and the signed hex.
  if (asset.chainId === undefined && !chain?.read && to?.[0] && amountStr) {
    for (const address of addresses) ledger.plan(address, { to: to[0], amount: amountStr, tokenId });
  }
  const answer = (address: string, excludeInscription?: boolean) => {
    if (asset.chainId !== undefined) return evmParams(material, asset, address);
    const listed = ledger.asListed(address);
    const params = chain?.params?.({ material, asset, address, ledger: listed, excludeInscription }) ?? [];
    return isEmpty(params) ? null : params;
  };
  // GraphQL calls these functions with the field's arguments, so parameters are computed only for
  // the fields that a query selects.
  const entries = ({ excludeInscription }: { excludeInscription?: boolean }) =>
    addresses.map(address => ({ address, txParams: () => answer(address, excludeInscription) }));
  // A chain's fee may depend on the material. A least fee in the ledger replaces it, times 1000:
  // 2n would give "2000".
  const usualFee = typeof chain?.fee === 'function' ? chain.fee(material) : (chain?.fee ?? '0.001');
  return {
    cryptoCurrency,
    tokenId,
    fee: {
      type: cryptoCurrency,
      value: ledger.leastFee ? String(1000n * ledger.leastFee) : usualFee,
    },
    txParamInfo: { [cryptoCurrency]: entries, ...(cryptoCurrency === 'SOL' && { SPL_SOLANA: entries }) },
  };
}
