/** The WalletConnect library for wallets: 900 kB, loaded for the first connection or payment. */
import './phone/library';
import '@/platform/nodeBuffer';

export { isPaymentLink, WalletKit } from '@reown/walletkit';
export { Core } from '@walletconnect/core';
export { buildApprovedNamespaces, getSdkError, parseUri } from '@walletconnect/utils';
