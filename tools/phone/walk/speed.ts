/** What payments take in the phones' script engine, beside the least that the same engine needs for them. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { knownPhrase } from 'simulators/card/prepared';
import { openMasterKey } from '@/chains/wallet/softwareSdkAdapter';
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

/** The rounds that make a key of a phrase: no signature can do without them. */
const stretch = (rounds: number) =>
  timeOf(() => pbkdf2(sha512, knownPhrase, 'mnemonic', { c: rounds, dkLen: 64 }));

export async function measureSpeed(): Promise<void> {
  await payments.begin();
  const signature = await timeOf(() => {
    const key = secp256k1.utils.randomSecretKey();
    secp256k1.getPublicKey(key);
    secp256k1.sign(key, key);
  });
  const figures: Figure[] = [
    {
      what: 'Seed of a phrase',
      measured: await timeOf(() => openMasterKey(knownPhrase)),
      against: await stretch(2048),
      aim: 1.3,
    },
  ];
  for (const [coinType, toAddress] of Object.entries(RECIPIENTS)) {
    const { address } = await payments.open(coinType);
    await payments.fund(coinType, address);
    const { took } = await payments.pay({ coinType, toAddress, amount: '5' }, phone.worked);
    const rounds = coinType === CoinType.ADA ? 4096 : 2048;
    figures.push({
      what: `First payment of ${coinType}`,
      measured: took,
      against: (await stretch(rounds)) + signature,
      aim: 2,
    });
  }
  print(['In the phones’ script engine', ...figures.map(toLine)].join('\n'));
}
