/*
 * Shows one contact as a pressable row with its network's icon, name, coin symbol and a line for
 * address and memo.
 */
import { getContactAddressesSymbolByCoinType, useContactNetwork } from '@/features/recipient/contactCoins';
import type { ContactAddress } from '@/state/addressBook';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { Row } from '@/ui/list/Row';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';

interface Props {
  contact: ContactAddress;
  onPress: () => void;
}

export function ContactRow({ contact: { label, address, coinType, memo }, onPress }: Props) {
  // Empty parts are dropped before joining, so a contact without a memo shows just its shortened
  // address, without a trailing dot. With the memo 4021 the line ends in " · 4021".
  return (
    <Row
      cutsTitle
      icon={<WalletIcon coinType={useContactNetwork(coinType)} size={40} />}
      title={label}
      value={
        <Text variant="supportStrong" color="text3">
          {getContactAddressesSymbolByCoinType(coinType)}
        </Text>
      }
      detail={
        <EndsText
          variant="support"
          color="text3"
          text={[shortenAddress(address), memo].filter(Boolean).join(' · ')}
        />
      }
      onPress={onPress}
    />
  );
}
