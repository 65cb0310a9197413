/**
 * The time for payments in the phones' script engine, compared to a bare signature there. Deriving the seed from the
 * phrase isn't included, because native code does that on phones.
 */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { CoinType } from '@/coins/coinType.table';
import { type Figure, toLine } from '../../bench/measure';
import * as payments from './payments';
import { phone, print } from './phone';

const RECIPIENTS = {
  [CoinType.ETH]: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
  [CoinType.BTC86]: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  [CoinType.ADA]:
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
};

async function timeOf(work: () => unknown): Promise<number> {
  const began = phone.worked();
  await work();
  return phone.worked() - began;
}

export async function measureSpeed(): Promise<void> {
  await payments.begin();
  const took: [string, number][] = [];
  for (const [coinType, toAddress] of Object.entries(RECIPIENTS)) {
    const { address } = await payments.open(coinType);
    await payments.fund(coinType, address);
    const payment = await payments.pay({ coinType, toAddress, amount: '5' }, phone.worked);
    took.push([coinType, payment.took]);
  }
  const runs = 10;
  const sign = () => {
    const key = secp256k1.utils.randomSecretKey();
    secp256k1.getPublicKey(key);
    secp256k1.sign(key, key);
  };
  const signature = (await timeOf(() => Array.from({ length: runs }, sign))) / runs;
  const figures = took.map(
    ([coinType, measured]): Figure => ({
      what: `First payment of ${coinType}`,
      measured,
      against: signature,
      aim: 10,
    }),
  );
  print(['In the phones’ script engine, beside a bare signature', ...figures.map(toLine)].join('\n'));
}
