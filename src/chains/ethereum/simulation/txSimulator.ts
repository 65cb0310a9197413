/**
 * Simulates a transaction before it is signed. The result is only advice: without one, the transaction can still be
 * signed.
 */
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { isUnanswered } from '@/services/http/unanswered';
import type { BlockaidService } from '@/services/risk/blockaidService';
import type { ScanOutcome } from '@/services/risk/riskInfo';
import { WalletMode } from '@/utils/cardId';
import { messageOf } from '@/utils/texts';
import type { SimulateTxResult } from '../../wallet/assetChange';
import { attempt } from '../contractCalls';
import { EthDataType, type EvmRawData } from '../evmRawData';
import { givesAllowance } from '../givingCalls';
import { findSaltNetwork } from '../givingSignatures';
import { SimulateTxRequestMapper, SimulateTxResultMapper } from './simulateTxMapper';

/**
 * Undefined means that the simulator has nothing to say, and a rejection that it failed.
 * CompositeTxSimulator goes on to the next one in either case.
 */
export interface TxSimulator {
  simulateTx(rawData: EvmRawData): Promise<SimulateTxResult | undefined>;
}

const NAME = 'BlockaidTxSimulator';

export class BlockaidTxSimulator implements TxSimulator {
  constructor(
    private readonly blockaidService: Pick<BlockaidService, 'getBaseUrl' | 'simulateTransaction'>,
  ) {}

  async simulateTx(asked: EvmRawData): Promise<SimulateTxResult | undefined> {
    // Some builds don't have the service.
    if (!this.blockaidService.getBaseUrl()) return undefined;
    // Some typed data name their network in the domain's salt, and that one wins over the selected
    // network. The coin type is replaced in a copy, so the caller's raw data stay as they were.
    const network = asked.dataType === EthDataType.TypedData && findSaltNetwork(asked.data);
    const rawData = network ? { ...asked, coinType: network } : asked;
    // Declared outside the `try` so that the error report can include an answer that arrived but
    // couldn't be mapped.
    let response: ScanOutcome | undefined;
    try {
      const request = SimulateTxRequestMapper.mapRequest(rawData);
      console.log(`${NAME} >>> request = ${JSON.stringify(request, null, 2)}`);
      response = await this.blockaidService.simulateTransaction(request);
      console.log(`${NAME} >>> response = ${JSON.stringify(response, null, 2)}`);
      const result = SimulateTxResultMapper.mapFromResponse(rawData.coinType, response);
      // Without changes, there is a warning anyway, which depends on whether the check has worked.
      const hidesAllowance = rawData.dataType === EthDataType.SmartContract && !!result.assetChanges?.length;
      // If givesAllowance yields no verdict, `?? true` assumes the worse and warns. A plain false
      // becomes undefined, so the field is either true or not set.
      return {
        ...result,
        mayTakeMore:
          (hidesAllowance && (attempt(() => givesAllowance(rawData.data ?? '')) ?? true)) || undefined,
      };
    } catch (error) {
      console.log(`${NAME} >>> error = ${messageOf(error)}`);
      const { coinType } = rawData;
      reportErrorToSentry(error, SentryDomain.Transaction, NAME, { coinType, rawData, response });
      // Thrown on after the report, because the composite has to tell a service that didn't answer
      // from other errors.
      throw error;
    }
  }
}

/** The first simulator with a result wins. Cards and the software wallet have different lists. */
export class CompositeTxSimulator {
  constructor(
    private readonly coldWalletTxSimulators: readonly TxSimulator[],
    private readonly hotWalletTxSimulators: readonly TxSimulator[],
  ) {}

  /**
   * Simulators are asked one after another, so their order is their rank. Without a `walletMode`
   * the software wallet's list is used.
   */
  async simulateTx(rawData: EvmRawData, walletMode?: WalletMode): Promise<SimulateTxResult | undefined> {
    const simulators =
      walletMode === WalletMode.Hardware ? this.coldWalletTxSimulators : this.hotWalletTxSimulators;
    // Holds the latest missing answer. Other errors leave it alone and just count as no result.
    let failure: Error | undefined;
    for (const simulator of simulators) {
      const result = await simulator.simulateTx(rawData).catch(error => {
        // Whatever else is wrong stays so.
        if (isUnanswered(error)) failure = error;
      });
      if (result) return result;
    }
    // Reached when no simulator had a result: the caller then gets either the failure with an
    // empty map, or undefined if nobody failed to answer.
    return failure && { assetChangesMap: {}, failure };
  }
}

let composite: CompositeTxSimulator | undefined;

/**
 * Has to run before getTxSimulator, which throws otherwise. A second call replaces the first
 * simulator.
 */
export function initTxSimulator(blockaidService: BlockaidService): void {
  composite = new CompositeTxSimulator([new BlockaidTxSimulator(blockaidService)], []);
}

export function getTxSimulator(): CompositeTxSimulator {
  if (!composite) throw new Error('TxSimulator is not initialized');
  return composite;
}
