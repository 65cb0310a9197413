import type { AppPrivateKey } from 'card-sdk/crypto/appPrivateKey';
import type { Transport } from 'card-sdk/transport/transport';

/** The fields that every signing call takes. */
export interface SignTxData {
  /** The connection to the card. */
  transport: Transport;
  /** Signs every privileged command; hex. */
  appPrivateKey: AppPrivateKey;
  /** The ID that the card has given this app. */
  appId: string;
  /** The last level of the signing key's path. */
  addressIndex: number;
  /** Throws if the card has another key than the payer's. Then, it isn't asked. */
  requireKey?: ((publicKey: string) => void) | undefined;
  /** Called when the card has received everything, and waits for its user. */
  confirmCB?: (() => void) | undefined;
  /** Called when the user has approved on the card. */
  authorizedCB?: (() => void) | undefined;
}
