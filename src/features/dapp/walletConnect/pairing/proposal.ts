/** What an application proposes, and what of it this wallet can do. */
import type { WalletKitTypes } from '@reown/walletkit';
import type { CoinType } from '@/coins/coinType.table';
import { CaipNamespace, mapEvmCoinTypeFromCaipChainIdSafely } from '@/services/walletConnect/caip';

type Proposal = WalletKitTypes.SessionProposal['params'];
type Namespaces = Proposal['requiredNamespaces'];

/** A namespace with one chain may have that chain as its key. */
const chainsOf = (namespaces: Namespaces = {}): string[] =>
  Object.entries(namespaces).flatMap(([name, { chains }]) => chains ?? (name.includes(':') ? [name] : []));

/** Without its chains, a family says that it needs all of this kind. */
const familiesOf = (namespaces: Namespaces = {}): string[] =>
  Object.keys(namespaces).map(name => name.split(':')[0] ?? '');

export interface ConnectableCoinType {
  coinType: CoinType;
  /** The application does nothing without it. */
  required: boolean;
}

/** Chains that the application must have and the wallet hasn't. */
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

/** In the order of the wallet. An application that names no chain takes any. */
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
  return supported
    .filter(coinType => takesAny || named.includes(coinType))
    .map(coinType => ({ coinType, required: required.includes(coinType) }));
}
