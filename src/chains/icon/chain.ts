import { bytesToHex } from '@noble/hashes/utils.js';
import { pubKeyToAddress } from 'coin-packages/icon/transaction';
import { CoinType } from '@/coins/coinType.table';
import type { ChainAccount, Chains } from '../wallet/chain';

export const iconAccount: ChainAccount = {
  path: "m/44'/74'/0'",
  toAddress: publicKey => pubKeyToAddress(bytesToHex(publicKey)),
};

export const icon: Chains = {
  [CoinType.ICX]: {
    // No contracts ("cx…"): they need more steps than a payment has, so it would fail, and cost its fee.
    isAddress: address => /^hx[\da-f]{40}$/.test(address),
    nobody: `hx${'0'.repeat(40)}`,
    account: iconAccount,
  },
};
