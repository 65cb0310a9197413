/** The Cosmos family. */
import { seededHash } from '../coin/random';
import { toCoinUnit } from '../nodes/units';
import type { SimulatedChain, SimulatedChains } from './chain';

const chainOf = (chainId: string, feePerGas: number): SimulatedChain => ({
  params: ({ address, asset: { decimals, symbol }, ledger }) => ({
    chainId,
    accountNumber: String(Number.parseInt(seededHash(address).slice(0, 5), 16)),
    sequence: String(ledger.countSent(address)),
    gas: '180000',
    gasPrice: String(feePerGas),
    feeInfo: {
      type: 'COIN',
      value: toCoinUnit(BigInt(Math.ceil(180_000 * feePerGas)), decimals),
      symbol,
    },
  }),
});

export const cosmosFamily: SimulatedChains = {
  ATOM: chainOf('cosmoshub-4', 0.025),
  CRO_ORG: chainOf('crypto-org-chain-mainnet-1', 0.05),
  TERRA: chainOf('columbus-5', 28.325),
  TERRA_2: chainOf('phoenix-1', 0.015),
};
