/*
 * Loads the WalletConnect library in each call and uses it to recognise pairing URIs and payment
 * links.
 */
import { loadLibrary } from '@/services/walletConnect/loadLibrary';

/** Reads a version 2 URI with its topic, relay and key. */
export const parseWalletConnectUri = async (uri: string) => (await loadLibrary()).parseUri(uri);

export async function isValidUri(uri: string): Promise<boolean> {
  if (!uri) return false;
  try {
    const { topic, relay, symKey } = await parseWalletConnectUri(uri);
    return !!(topic && relay?.protocol && symKey);
  } catch {
    // A URI that can't be parsed counts as invalid, not as an error.
    return false;
  }
}

export const isPaymentLink = async (text: string): Promise<boolean> =>
  (await loadLibrary()).isPaymentLink(text);
