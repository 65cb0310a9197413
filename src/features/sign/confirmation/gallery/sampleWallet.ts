/*
 * Builds an Ethereum wallet whose network and signing parts are replaced, while the parser and the
 * display adapter are the real ones. ScriptedApi replies from the given Answers and has a default
 * for each gap, so a sample describes just the response that it is about. Sending and signing
 * reject.
 */
import { EthereumDisplayAdapter } from '@/chains/ethereum/ethereumDisplayAdapter';
import type { EvmFee } from '@/chains/ethereum/evmRawData';
import { EvmRawDataParser } from '@/chains/ethereum/evmRawDataParser';
import { BaseApiAdapter } from '@/chains/wallet/apiAdapter';
import type { SimulateTxResult } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import { BaseSdkAdapter } from '@/chains/wallet/sdkAdapter';
import { Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import type { Fate } from '@/services/payments/paymentFacts';

/**
 * The amount follows from the gas: 21000 × 20000000000 = 420000000000000 wei, or 0.00042 ETH.
 * Change them together.
 */
export const FEE = {
  amount: '0.00042',
  symbol: 'ETH',
  gasLimit: '21000',
  nonce: '0x1',
  gasPrice: '20000000000',
  maxFeePerGas: '20000000000',
  maxPriorityFeePerGas: '1000000000',
} satisfies EvmFee;

/** The responses of the network. Functions may also throw or never resolve. */
export interface Answers {
  balances?: Record<CoinType, string>;
  /**
   * Gets the request, so that the fee can depend on what it contains.
   */
  fee?: (rawData: RawData) => Promise<EvmFee>;
  simulation?: Partial<SimulateTxResult>;
  /** How the last payment affects this one, while it is unknown whether it was sent. */
  lastPayment?: Fate;
}

export class ScriptedApi extends BaseApiAdapter {
  constructor(private readonly answers: Answers) {
    super(CoinType.ETH);
  }

  override estimateTxFee = (rawData: RawData) => this.answers.fee?.(rawData) ?? Promise.resolve(FEE);

  override async getBalance(coinType: CoinType): Promise<string> {
    // A balance of '0' is kept; the 10 is for coins that aren't listed.
    return this.answers.balances?.[coinType] ?? '10';
  }

  override async simulateTx(): Promise<SimulateTxResult | undefined> {
    const { simulation } = this.answers;
    // No simulation stays undefined. A partial one is filled up, so a result with just a
    // revertedError still has an empty list and riskInfo to read.
    return simulation && { assetChanges: [], assetChangesMap: {}, riskInfo: {}, ...simulation };
  }

  override async readBack(): Promise<undefined> {}

  override async sendTransaction(): Promise<string> {
    throw new Error('Nothing is sent from here.');
  }
}

export class NoKeys extends BaseSdkAdapter {
  override async signData(): Promise<string> {
    throw new Error('Nothing is signed from here.');
  }
}

/** An Ethereum wallet that decodes requests like the real one, with the given network responses. */
export function createSampleWallet(answers: Answers = {}): Wallet {
  const wallet = new Wallet(
    new ScriptedApi(answers),
    new NoKeys(CoinType.ETH),
    new EthereumDisplayAdapter({ mainCoinType: CoinType.ETH, symbol: 'ETH', rpcUrl: '', chainId: 1 }),
    new EvmRawDataParser(),
  );
  wallet.cardId = 'QDU1';
  const { lastPayment: fate } = answers;
  if (!fate) return wallet;
  return Object.assign(wallet, {
    // Copies both addresses from the request itself, so the earlier payment matches whichever
    // request is shown.
    findEarlierPayments: async ({ fromAddress, toAddress: recipient }: RawData) => [
      { mainCoinType: CoinType.ETH, fromAddress, recipient, txId: '0x1', signedAt: Date.now(), fate },
    ],
    // The promise never settles, so sending again stays pending.
    findSendingAgain: () => () => new Promise<string>(() => {}),
  });
}
