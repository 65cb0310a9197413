/** Finds the chains in a dApp's connection request that this wallet supports. */
import type { WalletKitTypes } from '@reown/walletkit';
import type { CoinType } from '@/coins/coinType.table';
import { CaipNamespace, mapEvmCoinTypeFromCaipChainIdSafely } from '@/services/walletConnect/caip';

type Proposal = WalletKitTypes.SessionProposal['params'];
type Namespaces = Proposal['requiredNamespaces'];

/** For a single chain, the namespace's key can be the chain itself. */
const chainsOf = (namespaces: Namespaces = {}): string[] =>
  Object.entries(namespaces).flatMap(([name, { chains }]) => chains ?? (name.includes(':') ? [name] : []));

/** A namespace without chains requires every chain of its type. */
const familiesOf = (namespaces: Namespaces = {}): string[] =>
  Object.keys(namespaces).map(name => name.split(':')[0] ?? '');

export interface ConnectableCoinType {
  coinType: CoinType;
  /** The dApp doesn't work without this chain. */
  required: boolean;
  /** The dApp begins on this chain. */
  isFirst: boolean;
}

/** Chains that the dApp requires but the wallet doesn't support. */
export function findMissingChains(
  { requiredNamespaces }: Pick<Proposal, 'requiredNamespaces'>,
  supported: readonly CoinType[],
): string[] {
  const foreign = familiesOf(requiredNamespaces).filter(family => family !== CaipNamespace.Eip155);
  const chains = chainsOf(requiredNamespaces).filter(chain => {
    const coinType = mapEvmCoinTypeFromCaipChainIdSafely(chain);
    return !coinType || !supported.includes(coinType);
  });
  return [...new Set([...foreign, ...chains])];
}

/** In the dApp's order. If it names no chains, all of them match. */
export function findConnectableCoinTypes(
  { requiredNamespaces, optionalNamespaces }: Pick<Proposal, 'requiredNamespaces' | 'optionalNamespaces'>,
  supported: readonly CoinType[],
): ConnectableCoinType[] {
  const toCoinTypes = (namespaces?: Namespaces) =>
    chainsOf(namespaces).map(chain => mapEvmCoinTypeFromCaipChainIdSafely(chain));
  const required = toCoinTypes(requiredNamespaces);
  const named = [...required, ...toCoinTypes(optionalNamespaces)];
  const families = [...familiesOf(requiredNamespaces), ...familiesOf(optionalNamespaces)];
  const takesAny = !named.length && (!families.length || families.includes(CaipNamespace.Eip155));
  const wanted = takesAny ? supported : named.filter(coinType => coinType !== undefined);
  return [...new Set(wanted)]
    .filter(coinType => supported.includes(coinType))
    .map(coinType => ({
      coinType,
      required: required.includes(coinType),
      isFirst: coinType === named[0],
    }));
}
