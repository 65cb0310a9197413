/*
 * Looks up a token's risk through an ordered list of detectors, chosen by whether the wallet mode
 * is Hardware. A detector's error is caught and can end up as the failure in the result. One
 * composite is shared through this module: initTokenDetector has to run before getTokenDetector,
 * which throws otherwise.
 */
import { WalletMode } from '@/utils/cardId';
import { errorOf } from '@/utils/texts';
import type { BlockaidService } from './blockaidService';
import type { TokenRiskInfo } from './riskInfo';

export interface TokenDetector {
  detectTokenRisk(chainId: number, contractAddress: string): Promise<TokenRiskInfo>;
}

export class BlockaidTokenDetector implements TokenDetector {
  constructor(private readonly blockaidService: Pick<BlockaidService, 'getBaseUrl' | 'detectTokenRisk'>) {}

  async detectTokenRisk(chainId: number, contractAddress: string): Promise<TokenRiskInfo> {
    // Some builds don't have the service.
    if (!this.blockaidService.getBaseUrl()) return {};
    return this.blockaidService.detectTokenRisk({ chainId, contractAddress });
  }
}

/** The first detector with a result wins. Cards and the software wallet have different lists. Never rejects. */
export class CompositeTokenDetector {
  constructor(
    private readonly coldWalletDetectors: readonly TokenDetector[],
    private readonly hotWalletDetectors: readonly TokenDetector[],
  ) {}

  async detectTokenRisk(
    chainId: number,
    contractAddress: string,
    walletMode: WalletMode,
  ): Promise<TokenRiskInfo> {
    const detectors = walletMode === WalletMode.Hardware ? this.coldWalletDetectors : this.hotWalletDetectors;
    let failure: Error | undefined;
    for (const detector of detectors) {
      try {
        // Any resolved value ends the search, even an empty one: without a base URL the Blockaid
        // detector answers {}, and later detectors aren't asked. The await keeps a rejection
        // inside this try.
        return await detector.detectTokenRisk(chainId, contractAddress);
      } catch (error) {
        console.log(`CompositeTokenDetector detectTokenRisk error=${error}`);
        failure = errorOf(error);
      }
    }
    // Of several failures, the last one is kept.
    return failure ? { failure } : {};
  }
}

let composite: CompositeTokenDetector | undefined;

export function initTokenDetector(blockaidService: BlockaidService): void {
  // The second list is empty, so modes other than Hardware get {} without a request.
  composite = new CompositeTokenDetector([new BlockaidTokenDetector(blockaidService)], []);
}

export function getTokenDetector(): CompositeTokenDetector {
  if (!composite) throw new Error('TokenDetector is not initialized');
  return composite;
}
