/** Polkadot and Kusama. */
import { seededHash } from '../coin/random';
import { countSince, type SimulatedChain, type SimulatedChains } from './chain';

const relayChain: SimulatedChain = {
  params: ({ address, asset, ledger }) => ({
    genesisHash: `0x${seededHash(`${asset.chain} genesis`)}`,
    blockHash: `0x${seededHash(`${asset.chain} block`)}`,
    blockNumber: countSince('2020-05-26', 6),
    eraPeriod: 64,
    nonce: ledger.countSent(address),
    tips: '0',
    specVersion: 1_003_004,
    transactionVersion: 26,
    extrinsicsVersion: 4,
    callIndex: '0x0503',
    lockedAmount: '0',
  }),
};

export const polkadotFamily: SimulatedChains = { DOT: relayChain, KSM: relayChain };
