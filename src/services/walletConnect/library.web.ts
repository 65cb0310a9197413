/** The wallet's side of WalletConnect: 900 kB that come with the first connection or payment. */
import '@/platform/nodeBuffer';

export { isPaymentLink, WalletKit } from '@reown/walletkit';
export { Core } from '@walletconnect/core';
export { buildApprovedNamespaces, getSdkError, parseUri } from '@walletconnect/utils';
