/*
 * Shows the current wallet as a pressable row and offers a modal to change it. The two components
 * don't know each other: the row only reports a press, and the parent holds the visibility and
 * passes it to the modal. Both read the current card from the app state, so no card has to be
 * handed from one to the other.
 */
import { View } from 'react-native';
import { useDefaultCardLabel } from '@/database/cards/cardHooks';
import { AccountManagementModalView } from '@/features/accounts/AccountManagementModalView';
import { useAccountList, useSwitchAccount } from '@/features/accounts/accountList';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { trackWalletSwitchedEvent } from '../tracking/actionEvents';

/** Selects the wallet whose addresses the dApp can see. */
export function WalletConnectAccountSelector({ onPressAccount }: { onPressAccount: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Hooks can't be skipped, so the label hook is called with a string even while there is no
  // current card.
  const label = useDefaultCardLabel(useCardIdV2() ?? '');
  return (
    <Touchable style={styles.row} testID="walletConnect_account" onPress={onPressAccount}>
      <View style={styles.texts}>
        <Text variant="support" color="text3">
          {t('wallet')}
        </Text>
        <Text variant="bodyStrong" numberOfLines={1}>
          {label}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color="text3" />
    </Touchable>
  );
}

interface ModalProps {
  isVisible: boolean;
  hideModal: () => void;
}

/**
 * Reuses the account management view for switching only, with its add and help buttons hidden.
 */
export function WalletConnectSwitchAccountModal({ isVisible, hideModal }: ModalProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Spread into the view before the explicit props, so those win if a name occurs in both. The
  // hardware accounts are also counted for tracking.
  const accounts = useAccountList();
  const cardId = useCardIdV2();
  const switchAccount = useSwitchAccount();
  return (
    <ModalView
      visible={isVisible}
      onBackdropPress={hideModal}
      bottomSafeAreaColor={colors.surface}
      label={t('accounts_title')}
    >
      <AccountManagementModalView
        {...accounts}
        figmaModalHeight={364}
        hiddenAddBtn
        hiddenHelp
        hideModal={hideModal}
        onPressSwitchAccount={toCardId => {
          // Reported before the switch starts, with the card that was current at the last render
          // as the origin. `coldWalletInUsed` is the number of hardware accounts, not a flag.
          trackWalletSwitchedEvent({
            fromCardId: cardId ?? '',
            toCardId,
            coldWalletInUsed: accounts.hardwareAccounts.length,
          });
          // `hideModal` is handed over instead of being called here, which leaves the moment of
          // closing to the switch.
          switchAccount(cardId, toCardId, hideModal);
        }}
      />
    </ModalView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: height.row,
    paddingHorizontal: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
}));
