/** What the backend tells for a new transaction, by the kind of chain. */
import { TxType } from '@/services/backend/txType.table';
import { getEvmNode, word } from '../nodes/evmNode';
import { confirmationsOf, getLedger } from '../nodes/ledger';
import { hasScripts, toScript } from '../nodes/scripts';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { type Asset, findAsset } from './assets';
import { seededHash } from './random';

export interface Material {
  cryptoCurrency: string;
  txType?: string;
  addresses?: string[];
  to?: string[];
  amountStr?: string;
  tokenId?: string;
  spender?: string;
}

type Params = Record<string, unknown>;
type Answer = (material: Material, asset: Asset, address: string) => Params | Params[] | Promise<Params>;

/** Slots and blocks go on with the clock. */
const countSince = (start: string, seconds: number) =>
  Math.floor((Date.now() - Date.parse(start)) / 1000 / seconds);

const sequenceOf = ({ cryptoCurrency }: Material, address: string): number =>
  getLedger(cryptoCurrency)
    .getEntries(address)
    .filter(({ senders }) => senders.some(party => party.address === address)).length;

const GWEI = 1_000_000_000n;
const gwei = (wei: bigint) => toCoinUnit(wei, 9);

/** In percent of the node's own price. */
const SPEEDS = { slow: 90n, standard: 110n, fast: 150n };

async function evmParams(
  { txType, to, amountStr, spender }: Material,
  asset: Asset,
  from: string,
): Promise<Params> {
  const { chain, tokenId, decimals } = asset;
  const node = await getEvmNode(chain);
  const units = toSmallestUnit(amountStr || '0', decimals);
  const target = to?.[0];
  const isApproval = txType === TxType.approve;
  const data =
    tokenId &&
    `0x${isApproval ? '095ea7b3' : 'a9059cbb'}${word((isApproval && spender) || (target ?? from))}${word(units)}`;
  const call = data
    ? { from, to: tokenId, data }
    : { from, to: target ?? from, value: `0x${units.toString(16)}` };
  const [gasPrice, nonce, gas, allowance] = await Promise.all([
    node.call<string>('eth_gasPrice').then(BigInt),
    node.call<string>('eth_getTransactionCount', from, 'pending').then(Number),
    // An amount that the sender doesn't have can't be tried out.
    node
      .call<string>('eth_estimateGas', call)
      .then(Number)
      .catch(() => (tokenId ? 65_000 : 21_000)),
    tokenId && spender ? node.getAllowance(tokenId, from, spender) : undefined,
  ]);
  const at = (percent: bigint) => (gasPrice * percent) / 100n;
  const bySpeed = <T>(tell: (price: bigint) => T) =>
    Object.fromEntries(Object.entries(SPEEDS).map(([speed, percent]) => [speed, tell(at(percent))]));
  return {
    gas: String(gas),
    gasPrice: String(gasPrice),
    nonce: String(nonce),
    allowance: allowance === undefined ? undefined : toCoinUnit(allowance, decimals),
    layer1Fee: { fee: '0.0000021', gas: '1600', gasPrice: String(GWEI) },
    legacyFee: bySpeed(gwei),
    eip1559Fee: bySpeed(price => ({
      maxFeePerGas: gwei(price * 2n),
      maxPriorityFeePerGas: gwei(price / 10n),
    })),
    txData: data,
  };
}

/** The network's fee for 1000 bytes, in the smallest unit. */
const FEE_RATES: Readonly<Record<string, string>> = {
  BTC: '4200',
  LTC: '10000',
  BCH: '1000',
  DOGE: '1000000',
};

function utxoParams({ cryptoCurrency }: Material, { decimals }: Asset, address: string): Params[] {
  const script = hasScripts(cryptoCurrency)
    ? Buffer.from(toScript(cryptoCurrency, address)).toString('hex')
    : '';
  return getLedger(cryptoCurrency)
    .getOutputs(address)
    .map(output => ({
      amount: toCoinUnit(output.amount, decimals),
      confirmations: confirmationsOf(output),
      scriptPubKey: script,
      txid: output.txId,
      vout: output.index,
    }));
}

const cosmos =
  (chainId: string, feePerGas: number): Answer =>
  (material, { decimals, symbol }, address) => ({
    chainId,
    accountNumber: String(Number.parseInt(seededHash(address).slice(0, 5), 16)),
    sequence: String(sequenceOf(material, address)),
    gas: '180000',
    gasPrice: String(feePerGas),
    feeInfo: {
      type: 'COIN',
      value: toCoinUnit(BigInt(Math.ceil(180_000 * feePerGas)), decimals),
      symbol,
    },
  });

const polkadot: Answer = (material, asset, address) => ({
  genesisHash: `0x${seededHash(`${asset.chain} genesis`)}`,
  blockHash: `0x${seededHash(`${asset.chain} block`)}`,
  blockNumber: countSince('2020-05-26', 6),
  eraPeriod: 64,
  nonce: sequenceOf(material, address),
  tips: '0',
  specVersion: 1_003_004,
  transactionVersion: 26,
  extrinsicsVersion: 4,
  callIndex: '0x0503',
  lockedAmount: '0',
});

const solana: Answer = ({ to, amountStr }, { decimals, tokenId }) => ({
  blockHash: seededHash(`solana ${countSince('2020-03-16', 60)}`),
  blockHeight: countSince('2020-03-16', 0.4),
  lamportAmount: String(toSmallestUnit(amountStr || '0', decimals)),
  rentExemption: tokenId ? '2039280' : '890880',
  revealed: !to?.[0] || getLedger('SOL').getBalance(to[0]) > 0n,
});

const ANSWERS: Readonly<Record<string, Answer>> = {
  SOL: solana,
  ADA: (_material, { decimals }, address) => ({
    utxos: getLedger('ADA')
      .getOutputs(address)
      .map(({ txId, index, amount }) => ({
        txId,
        output_no: index,
        value: toCoinUnit(amount, decimals),
        tokens: [],
      })),
    minFeeA: '0.000044',
    minFeeB: '0.155381',
    ttl: `0x${(countSince('2020-07-29T21:44:51Z', 1) + 4_492_800 + 7200).toString(16)}`,
  }),
  XRP: (material, { decimals }, address) => ({
    transactionType: 'Payment',
    flags: 2_147_483_648,
    amount: String(toSmallestUnit(material.amountStr || '0', decimals)),
    sequence: 70_000_000 + sequenceOf(material, address),
    latestLedgerVersion: countSince('2013-01-01', 3.9),
  }),
  XTZ: (material, _asset, address) => ({
    address,
    branch: seededHash(`tezos ${countSince('2018-06-30', 60)}`),
    counter: 20_000_000 + sequenceOf(material, address),
    revealed: sequenceOf(material, address) > 0,
    storageLimit: 277,
    gasLimit: 1420,
  }),
  DOT: polkadot,
  KSM: polkadot,
  APTOS: () => ({ gas: '2000', gasPrice: '100' }),
  ATOM: cosmos('cosmoshub-4', 0.025),
  CRO_ORG: cosmos('crypto-org-chain-mainnet-1', 0.05),
  TERRA: cosmos('columbus-5', 28.325),
  TERRA_2: cosmos('phoenix-1', 0.015),
};

/** Of chains whose fee is told for the transaction, in coin units. */
const FIXED_FEES: Readonly<Record<string, string>> = {
  SOL: '0.000005',
  XRP: '0.000012',
  XTZ: '0.000462',
  APTOS: '0.002',
};

/** Under the names that the answer has for the chain and its tokens. */
export function getTxParams(material: Material) {
  const { cryptoCurrency, tokenId, addresses = [], to, amountStr } = material;
  const asset = findAsset(cryptoCurrency, tokenId);
  if (!asset) throw new Error(`Unsupported coin/token: ${tokenId || cryptoCurrency}`);
  if (asset.chainId === undefined && to?.[0] && amountStr) {
    for (const address of addresses)
      getLedger(cryptoCurrency).plan(address, { to: to[0], amount: amountStr, tokenId });
  }
  const answer: Answer = asset.chainId !== undefined ? evmParams : (ANSWERS[cryptoCurrency] ?? utxoParams);
  const entries = () =>
    addresses.map(address => ({ address, txParams: () => answer(material, asset, address) }));
  return {
    cryptoCurrency,
    tokenId,
    fee: {
      type: cryptoCurrency,
      value: FEE_RATES[cryptoCurrency] ?? FIXED_FEES[cryptoCurrency] ?? '0.001',
    },
    txParamInfo: { [cryptoCurrency]: entries, ...(cryptoCurrency === 'SOL' && { SPL_SOLANA: entries }) },
  };
}
