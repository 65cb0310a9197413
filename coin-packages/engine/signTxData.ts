import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { Transport } from 'card-sdk/transport/transport';

/** What every signing call takes, beside what is to be signed. */
export interface SignTxData {
  /** The way to the connected card. */
  transport: Transport;
  /** Signs every privileged command; hex. */
  appPrivateKey: AppPrivateKey;
  /** What the card calls this application. */
  appId: string;
  /** The last level of the path of the key that signs. */
  addressIndex: number;
  /** The card has everything. A card with a screen now shows it and waits for its user. */
  confirmCB?: (() => void) | undefined;
  /** The user has approved on the card. */
  authorizedCB?: (() => void) | undefined;
}
