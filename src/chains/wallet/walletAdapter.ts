import { ObjectUtils } from '@/utils/objects';

/** A part of one card's wallet, or of the phone's own. Another one may be open by the time that it answers. */
export abstract class WalletAdapter {
  #cardId: string | undefined;

  get cardId(): string {
    return ObjectUtils.checkNotNil(this.#cardId, 'WalletAdapter >>> belongs to no wallet');
  }

  /** Set by its wallet. Two wallets can't share an adapter: it would answer both for the last one. */
  set cardId(cardId: string) {
    if (this.#cardId !== undefined && this.#cardId !== cardId)
      throw new Error('WalletAdapter >>> belongs to another wallet');
    this.#cardId = cardId;
  }
}
