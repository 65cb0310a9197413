import { useState } from 'react';
import { View } from 'react-native';
import type { DappInfo } from '@/chains/wallet/rawData';
import type { CoinType } from '@/coins/coinType.table';
import { DappInfoCard } from '@/features/sign/confirmation/request/DappCards';
import { CoinUtils } from '@/services/coins/coinUtils';
import { AddressRow } from '@/ui/addressPicker/AddressRow';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { useIsReadable } from '@/ui/overlay/useIsReadable';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { BrowserAccount } from '../account/browserNetworks';

export interface ConnectQuestion {
  dappInfo: DappInfo;
  network: CoinType;
  account: BrowserAccount;
}

interface Props {
  question?: ConnectQuestion;
  isPhishing: boolean;
  onConnect: () => void;
  onReject: () => void;
}

/** Asks whether a page may see the user's address. */
export function ConnectSheet({ question, isPhishing, onConnect, onReject }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isReadable = useIsReadable(!!question);
  // Keeps its texts during the closing animation.
  const [shown, setShown] = useState(question);
  if (question && question !== shown) setShown(question);
  if (!shown) return null;
  const { dappInfo, network, account } = shown;
  const title = t('browser_title_connect');
  const dangerousText = isPhishing ? t('tx_security_phishing_website') : undefined;
  return (
    <Sheet visible={!!question} title={title} onClose={onReject} style={styles.panel}>
      <View style={styles.content}>
        <DappInfoCard dappInfo={{ ...dappInfo, dangerous: isPhishing, dangerousText }} />
        <AddressRow
          icon={<WalletIcon coinType={network} size={40} />}
          name={CoinUtils.getAddressName(network, account.label)}
          address={account.address}
          inset={space.m}
          style={styles.account}
        />
        <Text variant="support" color="text2" style={styles.hint}>
          {t('browser_des_connect')}
        </Text>
      </View>
      <TwoHorizontalButtons
        height={height.button}
        leftButtonText={t('cmm_reject')}
        onLeftButtonClicked={onReject}
        rightButtonText={t('browser_btn_connect')}
        rightButtonTestId="browser_connect"
        rightButtonDisable={!isReadable}
        isRightButtonQuiet={isPhishing}
        onRightButtonClicked={onConnect}
      />
    </Sheet>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: { paddingBottom: space.m },
  content: { gap: space.m, paddingHorizontal: edge.card, paddingTop: space.xs, paddingBottom: space.l },
  account: { borderRadius: corner.card, backgroundColor: colors.surface2Legacy },
  hint: { paddingHorizontal: space.xs },
}));
