import { loadLibrary } from '@/services/walletConnect/loadLibrary';

/** Of version 2: its topic, its relay, and the key of the pairing. */
export const parseWalletConnectUri = async (uri: string) => (await loadLibrary()).parseUri(uri);

export async function isValidUri(uri: string): Promise<boolean> {
  if (!uri) return false;
  try {
    const { topic, relay, symKey } = await parseWalletConnectUri(uri);
    return !!(topic && relay?.protocol && symKey);
  } catch {
    return false;
  }
}

export const isPaymentLink = async (text: string): Promise<boolean> =>
  (await loadLibrary()).isPaymentLink(text);
