/*
 * Shows the recipient of a transaction in a card, with an optional contact name, an explorer link
 * and any memo rows. The hook finds the address in the raw data and looks up its name; the last
 * component joins that hook to the view.
 */
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { useAddressName } from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { DetailRows } from '@/ui/detail/DetailRows';
import { DetailItemMapper, getMemoItems } from '../details/detailItems';
import { Card } from '../Section';
import { findRecipient } from './findRecipient';

interface Recipient {
  address: string;
  /** The user's name for the address. */
  name?: string;
}

export function useRecipient(wallet: Wallet, rawData: RawData): Recipient | undefined {
  const address = findRecipient(wallet, rawData);
  // Called even without an address, because React needs the same hooks in each render.
  const name = useAddressName(wallet.getMainCoinType(), address, rawData.memoOrTag);
  return address ? { address, name } : undefined;
}

interface Request {
  wallet: Wallet;
  rawData: RawData;
}

/** Who gets the money, as in the details, but in sight at once. */
export function RecipientView({ address, name, wallet, rawData }: Recipient & Request) {
  const explorer = CoinUtils.getExploreAddressUrlByCoinType(wallet.getMainCoinType());
  return (
    <Card>
      <DetailRows
        items={[DetailItemMapper.mapToAddressItem(address, explorer, name), ...getMemoItems(wallet, rawData)]}
      />
    </Card>
  );
}

export function RecipientOf(request: Request) {
  const recipient = useRecipient(request.wallet, request.rawData);
  // Without a recipient this is undefined, and React renders nothing.
  return recipient && <RecipientView {...request} {...recipient} />;
}
