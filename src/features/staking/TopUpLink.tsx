/*
 * Shows a text button that opens a sheet with ways to get a coin, and carries out the one that is
 * picked. The sheet reports just the key of the pressed row. Keys found in `ways` lead to another
 * page with this coin filled in, and a key without an entry there copies the address. Whether the
 * sheet is open is the only state kept here.
 */
import { useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCopyOwnAddress } from '@/features/recipient/address/useCopyOwnAddress';
import { getSymbol } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { ActionSheet } from '@/ui/actionSheet/ActionSheet';
import { actionAfterModalBackOverlayFix } from '@/ui/actionSheet/actionAfterModalBackOverlayFix';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { textStyle } from '@/ui/theme/scale';

interface Props {
  coinType: CoinType;
  address: string;
}

/** Ways to get more of a coin: buy, swap or receive it. */
export function TopUpLink({ coinType, address }: Props) {
  const { t } = useTranslation();
  // `question` is rendered beside the sheet and not inside it, so it doesn't depend on the sheet
  // staying open.
  const { copyOwnAddress, question } = useCopyOwnAddress(coinType);
  const navigation = useRootNavigation();
  const [isOpen, setIsOpen] = useState(false);
  const symbol = getSymbol(coinType);
  // The same address may be one of several networks, and the coin only counts on this one.
  const network = CoinUtils.getNetworkName(coinType);

  // Holds only the ways that leave the page. A new row in the sheet needs an entry here too, or
  // pressing it copies the address.
  const ways: Record<string, () => void> = {
    buy: () =>
      navigation.navigate('EXCHANGE_PURCHASE_NAVIGATOR', {
        screen: 'EXCHANGE_PURCHASE',
        params: { defaultCoinType: coinType },
      }),
    swap: () => navigation.navigate('EXCHANGE', { defaultToCoin: { coinType } }),
  };
  return (
    <>
      <TextButton
        text={t('staking_add_topUp', { symbol })}
        textStyle={textStyle.supportStrong}
        onClicked={() => setIsOpen(true)}
      />
      <ActionSheet
        title={t('staking_topUp_title', { symbol })}
        isModalVisible={isOpen}
        dismiss={() => setIsOpen(false)}
        actions={[
          { key: 'buy', title: t('wallet_btn_buy') },
          { key: 'swap', title: t('staking_topUp_swap') },
          { key: 'copy', title: t('staking_topUp_copy'), description: `${network}: ${address}` },
        ]}
        onActionClicked={key => {
          // Closes the sheet for each key, before anything else happens. Navigation is then handed
          // to the helper instead of being called directly, while copying starts at once.
          setIsOpen(false);
          const leave = ways[key];
          if (leave) actionAfterModalBackOverlayFix(leave);
          else void copyOwnAddress(address);
        }}
      />
      {question}
    </>
  );
}
