/*
 * Holds the request data of the Cosmos family and the mappers that create it from a send form.
 * Both mappers keep the memo, and the one for Cosmos also sets the kind. Fee estimates and signers
 * take their amount through getTxAmount, so they agree on the field that counts.
 */
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

/**
 * These texts go to the backend as the transaction type, so they can't be renamed freely.
 */
export enum CosmosDataType {
  transfer = 'Transfer',
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  withdraw = 'Withdrawal',
}

/** Account data for the next transaction, from the backend. */
export interface CosmosFee extends TxFee {
  gas: string;
  accountNumber: string;
  sequence: string;
}

export interface CosmosRawData extends RawData {
  /**
   * Partial because it is filled in steps: a chosen amount may come first, and the estimate adds
   * gas, account number and sequence.
   */
  fee?: Partial<CosmosFee>;
  unbondingAmount?: string;
  withdrawAmount?: string;
}

export type CosmosSignRequest = SignRequest<CosmosRawData>;

export const TerraRawDataMapper = {
  // Sets no kind, which the code that reads it treats as a transfer.
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...mapTransfer(sendData),
    memoOrTag: sendData.memoOrTag,
  }),
};

export const CosmosRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): RawData => ({
    ...TerraRawDataMapper.mapCoinRawDataFromSendData(sendData),
    dataType: CosmosDataType.transfer,
  }),
};

export const CosmosRawDataUtils = {
  /** The amount that matters for the kind of transaction. */
  getTxAmount({ dataType, amount, unbondingAmount, withdrawAmount }: CosmosRawData): string | undefined {
    switch (dataType) {
      // Requests from the Terra mapper arrive without a kind.
      case undefined:
      case CosmosDataType.transfer:
      case CosmosDataType.delegate:
        return amount;
      case CosmosDataType.undelegate:
        return unbondingAmount;
      case CosmosDataType.withdraw:
        return withdrawAmount;
      default:
        throw new Error(`CosmosRawDataUtils not supported dataType=${dataType}`);
    }
  },
};
