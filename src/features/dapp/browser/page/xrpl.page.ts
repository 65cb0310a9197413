/** The wallet's provider for the XRP Ledger, which connects pages and signs and submits payments. */
import { BridgeProvider } from './channel';

declare global {
  interface Window {
    quendalionXrplProvider?: XrplProvider;
    xrpl?: XrplProvider;
  }
}

class XrplProvider extends BridgeProvider {
  isQuendalion?: boolean;
  address: string | null = null;

  constructor() {
    super('XrplProvider');
  }

  async connect(): Promise<{ address: string }> {
    this.address = await this.call<string>('connect');
    return { address: this.address };
  }

  async disconnect(): Promise<void> {
    await this.call('disconnect');
    this.emitDisconnect();
  }

  /** Takes a payment in the ledger's format: `{Destination, Amount, DestinationTag?, Memos?}`. */
  signAndSubmit = (transaction: object) => this.call<{ hash: string }>('signAndSubmit', transaction);

  emitAccountChanged(address: string): void {
    this.address = address;
    this.emit('accountChanged', address);
  }

  emitDisconnect(): void {
    if (!this.address) return;
    this.address = null;
    this.emit('disconnect');
  }
}

const provider = new XrplProvider();
window.quendalionXrplProvider = provider;
window.xrpl = provider;
window.xrpl.isQuendalion = true;
