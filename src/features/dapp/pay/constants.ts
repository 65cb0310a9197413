/*
 * Lists the coins that can pay and the help pages. The two coin lists also decide an account's
 * chain format, so a coin belongs in just one of them.
 */
import { CoinType } from '@/coins/coinType.table';

const { ETH, BASE, OETH, MATIC, ARETH, BSC, SOL } = CoinType;

export const WC_PAY_SUPPORTED_EVM_COINS: readonly CoinType[] = [ETH, BASE, OETH, MATIC, ARETH, BSC];
export const WC_PAY_SUPPORTED_SOLANA_COINS: readonly CoinType[] = [SOL];

const GUIDE = 'https://docs.walletconnect.com/payments';
export const WC_PAY_INFO_REQUIRED_HELP_LINK = `${GUIDE}/wallets/overview#what-are-the-requirements-before-submitting-user-information`;
export const WC_PAY_SUPPORTED_NETWORKS_LINK = `${GUIDE}/token-and-chain-coverage`;
