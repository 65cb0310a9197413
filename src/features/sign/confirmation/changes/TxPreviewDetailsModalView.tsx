/*
 * Shows a sheet with one section for each address that a transaction affects, titled with a known
 * name or the shortened address. The signer's section speaks to the user, and the others are
 * worded as changes of someone else.
 */
import { ScrollView, useWindowDimensions } from 'react-native';
import { useContactAddresses } from '@/state/addressBook';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { edge, space } from '@/ui/theme/scale';
import { isSameText } from '@/utils/texts';
import { Section } from '../Section';
import { TransactionAssetChangeCard } from './TransactionAssetChangeCard';
import type { UiAssetChangeItem } from './transactionInfo';

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * Keyed by address. The sections appear in the order of the keys.
   */
  itemsByAddress: Readonly<Record<string, readonly UiAssetChangeItem[]>>;
  /** The user's own address and its name. */
  signer: { address: string; label?: string };
}

/** The changes at every address that the transaction affects. */
export function TxPreviewDetailsModalView({ visible, onClose, itemsByAddress, signer }: Props) {
  const { t } = useTranslation();
  // Read through a hook, so the height limit follows a rotation. On a window 800 high the sheet
  // takes at most 640, and the rest scrolls.
  const { height } = useWindowDimensions();
  const title = t('tx_title_previewDetail');
  // The signer stands first and find() stops at the first match, so the wallet's own label wins
  // over a contact saved with the same address.
  const known = [signer, ...useContactAddresses()];
  const nameOf = (address: string) => known.find(person => isSameText(person.address, address))?.label;
  return (
    <Sheet visible={visible} title={title} onClose={onClose} style={{ maxHeight: height * 0.8 }}>
      <ScrollView
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ gap: space.m, padding: edge.card }}
        showsVerticalScrollIndicator={false}
      >
        {Object.entries(itemsByAddress).map(([address, items]) => {
          // Compared without regard to case, since the keys may be in lower case. A strict
          // comparison would show the user's own changes as those of another address.
          const isOwn = isSameText(address, signer.address);
          return (
            <Section key={address} title={nameOf(address) || shortenAddress(address)}>
              <TransactionAssetChangeCard items={items} isOthers={!isOwn} />
            </Section>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}
