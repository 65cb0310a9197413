/*
 * Looks up by numeric chain ID the pair of addresses that belong together on that chain; an ID
 * that isn't among the keys gives undefined.
 */
import { EvmChainId } from '@/coins/evmChains.table';

export interface GauntletContracts {
  /** Also the token contract of its shares. */
  vault: string;
  /**
   * Differs from the vault and from chain to chain, so take both from one entry. Written in mixed
   * case, the vaults in lower case: compare without regard to case.
   */
  provisioner: string;
}

/** By chain ID. */
export const GAUNTLET_CONTRACTS: Readonly<Record<number, GauntletContracts>> = {
  [EvmChainId.ETHEREUM_MAINNET]: {
    vault: '0x690a3c862bab58563618dbd94214272ab15a64a7',
    provisioner: '0x1E197f80535A282522B08Fd786B23659Df82B343',
  },
  [EvmChainId.BASE_MAINNET]: {
    vault: '0x84768849e1d720a1f5e434016d65cbf00ea7f414',
    provisioner: '0x962ca3bE5913294AD8776D30F01eaf6dABCc430a',
  },
  [EvmChainId.ARBITRUM_MAINNET]: {
    vault: '0x640a0e5672ac376fd852132fbf00dfa97b215c87',
    provisioner: '0x40Da4a7bBD647e94Cd6E8F1a693cF344812595d3',
  },
  [EvmChainId.OPTIMISM_MAINNET]: {
    vault: '0x512e21714f68df79970d0ce3baa87227f3c1ffaa',
    provisioner: '0x1A44ac661aC4ff2065Fe01fBf19D0172B2b35acD',
  },
};
