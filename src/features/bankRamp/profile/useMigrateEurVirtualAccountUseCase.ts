import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { AddressType } from '@/services/bankRamp/apiRecords';
import { errorToLog, requireSuccess } from '@/services/bankRamp/apiReplies';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from '@/services/bankRamp/bridgeXyzApi';
import {
  BridgeXyzAccountStatus,
  type BridgeXyzVirtualAccount,
  EurVaMigrationValidator,
} from '@/services/bankRamp/virtualAccounts';
import { useTask } from '@/utils/hooks/useTask';

/** The account at the former bank that must be replaced. Undefined if this was already done. */
function findEurAccountToMigrate(
  accounts: readonly BridgeXyzVirtualAccount[],
): BridgeXyzVirtualAccount | undefined {
  const own = accounts.filter(({ fiatInfo }) => fiatInfo.currency === BridgeFiatCurrency.EUR);
  if (own.some(({ status }) => status === BridgeXyzAccountStatus.Activated)) return undefined;
  return own.find(
    ({ id, status }) =>
      status === BridgeXyzAccountStatus.Deactivated && EurVaMigrationValidator.shouldMigrate(id),
  );
}

/** Whether an address belongs to the software wallet or to a card. */
function keeperOf(address: string): AddressType {
  const phone = getCardRepository().findSoftwareCard();
  const isOnPhone =
    !!phone &&
    getWalletRepository()
      .queryWalletsByFilter({ cardId: phone.cardId, filterAddresses: [address] })
      .some(({ addresses }) => addresses.length);
  return isOnPhone ? AddressType.HOT : AddressType.COLD;
}

/** Opens an account in euros at the new bank, for the same address. Returns true if it exists now. */
export function useMigrateEurVirtualAccountUseCase() {
  return useTask(
    async (accounts: readonly BridgeXyzVirtualAccount[]) => {
      const former = findEurAccountToMigrate(accounts);
      if (!former) return false;
      const { chain, symbol, address } = former.cryptoInfo;
      const body = BridgeXyzApiRequestMapper.mapCreateVirtualAccountRequest(
        former.fiatInfo.currency,
        chain,
        symbol,
        address,
        keeperOf(address),
        former.id,
      );
      const reply = await getBridgeXyzApi().createVirtualAccount(body, former.customerId);
      requireSuccess('useMigrateEurVirtualAccountUseCase', reply);
      return true;
    },
    {
      whileRunning: 'ignore',
      toError(error) {
        console.error(`useMigrateEurVirtualAccountUseCase >>> error: ${errorToLog(error)}`);
        return error;
      },
    },
  );
}
