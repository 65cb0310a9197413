/** A deposit address for one payout: coins sent to it are sold, and the money goes to the linked bank account. */
import { State } from '@/coins/bankRamp.table';
import { isSameAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { type ApiLiquidationAddress, BridgeApiError, type CreateLiquidationAddressBody } from './apiRecords';
import { BridgeXyzErrorMapper, requireData, ServiceReplyError } from './apiReplies';
import { BridgeUtils } from './bridgeUtils';
import { getBridgeXyzApi } from './bridgeXyzApi';

/** How money reaches a bank account. */
export enum DestinationPaymentRail {
  ACH = 'ach',
  WIRE = 'wire',
}

export interface BridgeXyzLiquidationAddress {
  id: string;
  customerId: string;
  /** The bank account. */
  externalId: string;
  coinType: CoinType;
  address: string;
  destinationPaymentRail: string;
  destinationCurrency: string;
  createdAt: string;
  updatedAt: string;
  returnAddress: string;
  state: State;
  destinationWireMessage?: string;
  destinationSepaReference?: string;
  destinationAchReference?: string;
  /** Transfers without it are lost. */
  destinationBlockchainMemo?: string;
}

interface PayoutOrder {
  coinType: CoinType;
  /** The service's name of the coin. */
  currency: string;
  externalId: string;
  destCurrency: string;
  /** Where coins that can't be paid out are returned to. */
  returnAddress: string;
  destPaymentRail: DestinationPaymentRail;
}

/** The service rejected the request. */
export class ValidationError extends Error {
  override readonly name = 'ValidationError';
}

export const LiqudationAddressErrorMapper = {
  fromError: (error: Error): Error =>
    BridgeXyzErrorMapper.getErrorCode(error) === BridgeApiError.VALIDATION_ERROR
      ? new ValidationError(BridgeXyzErrorMapper.getErrorMessage(error) || error.message)
      : error,
};

export const BridgeXyzLiquidationAddressMapper = {
  mapCreateLiquidationAddressRequest: (order: PayoutOrder): CreateLiquidationAddressBody => ({
    currency: order.currency.toLowerCase(),
    chain: BridgeUtils.getBridgeChain(order.coinType),
    external_account_id: order.externalId,
    destination_payment_rail: order.destPaymentRail,
    destination_currency: order.destCurrency,
    return_address: order.returnAddress,
  }),

  mapLiquidationAddressFromApi: (
    coinType: CoinType,
    reply: ApiLiquidationAddress,
  ): BridgeXyzLiquidationAddress => ({
    id: reply.id,
    customerId: reply.customer_id,
    externalId: reply.external_account_id,
    coinType,
    address: reply.address,
    destinationPaymentRail: reply.destination_payment_rail,
    destinationCurrency: reply.destination_currency,
    createdAt: reply.created_at,
    updatedAt: reply.updated_at,
    returnAddress: reply.return_address ?? '',
    state: reply.state === State.ACTIVE ? State.ACTIVE : State.INACTIVE,
    destinationWireMessage: reply.destination_wire_message ?? undefined,
    destinationSepaReference: reply.destination_sepa_reference ?? undefined,
    destinationAchReference: reply.destination_ach_reference ?? undefined,
    destinationBlockchainMemo: reply.destination_blockchain_memo ?? undefined,
  }),
};

/** Whether an address was created as requested. Coins sent to a wrong address, or returned to one, are lost. */
const isAsOrdered = (made: BridgeXyzLiquidationAddress, order: PayoutOrder): boolean =>
  made.state === State.ACTIVE &&
  !!made.address &&
  made.externalId === order.externalId &&
  equalIgnoreCase(made.destinationCurrency, order.destCurrency) &&
  equalIgnoreCase(made.destinationPaymentRail, order.destPaymentRail) &&
  isSameAddress(order.coinType, made.returnAddress ?? '', order.returnAddress);

/** Throws unless the new address is active and matches the order. */
export async function createLiquidationAddress(order: PayoutOrder): Promise<BridgeXyzLiquidationAddress> {
  const name = 'useCreateLiquidationAddressUseCase.createLiquidationAddress';
  const customerId = selectCustomerId(getStore().getState());
  if (!customerId) throw new Error(`${name} >>> customerId is not defined.`);
  const body = BridgeXyzLiquidationAddressMapper.mapCreateLiquidationAddressRequest(order);
  const reply = await getBridgeXyzApi().createOfframpLiquidationAddresses(body, customerId);
  const made = BridgeXyzLiquidationAddressMapper.mapLiquidationAddressFromApi(
    order.coinType,
    requireData(name, reply).liquidation_address,
  );
  if (!isAsOrdered(made, order)) throw new ServiceReplyError(`${name} >>> the address can't be paid to.`);
  return made;
}
