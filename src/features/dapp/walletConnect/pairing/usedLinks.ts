import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import * as v from 'valibot';
import { StoredList } from '@/platform/keyValueStore/storedList';

/**
 * Stored, because Android starts the app again with the link that once began it. As hashes, because a link contains the
 * connection's key.
 */
const hashes = new StoredList<string>('walletConnect.handledLinks', 'handledLinks', v.string());
const LINKS_KEPT = 20;

const hashOf = (url: string) => bytesToHex(sha256(utf8ToBytes(url)));

/** Links whose site didn't answer. Sites keep a link for minutes, and their button opens the same one again. */
const unanswered = new Set<string>();

/** WalletConnect links work once. */
export const usedLinks = {
  has: (url: string): boolean => hashes.read().includes(hashOf(url)) && !unanswered.has(hashOf(url)),
  add(url: string): void {
    const hash = hashOf(url);
    unanswered.delete(hash);
    hashes.write([hash, ...hashes.read().filter(other => other !== hash)].slice(0, LINKS_KEPT));
  },
  /** The link works once more, until the application starts again. */
  giveBack: (url: string): unknown => unanswered.add(hashOf(url)),
  noteStart: (): void => unanswered.clear(),
};
