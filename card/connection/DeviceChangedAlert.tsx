import { type RefObject, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { AlertView, useAlertViewControllerRef } from '@/ui/alert/AlertView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { i18n } from '@/ui/i18n/i18n';
import { CardTypeMapper } from '@/utils/cardId';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AlertMarkdownText } from './AlertMarkdownText';

export interface DeviceChangedAlertController {
  /** Names the card that has just been found out, beside those that are known to have lost their pairing. */
  showAlert: (connectingCardId?: string) => void;
  dismissAlert: () => void;
}

export const useDeviceChangedAlertControllerRef = () => useVoidableRef<DeviceChangedAlertController>();

/** One list entry below the first level for each card, in markdown. */
function lostPairCardIdList(connectingCardId?: string): string {
  const cardIds = new Set(getCardRepository().findAllLostPairingCardIds());
  if (connectingCardId) cardIds.add(connectingCardId);
  const nameOf = (cardId: string) =>
    CardTypeMapper.isHotWallet(cardId) ? i18n.t('cmm_softwareWallet') : cardId;
  return [...cardIds].map(cardId => ` \n    - ${nameOf(cardId)}`).join('');
}

interface Props {
  alertControllerRef: RefObject<DeviceChangedAlertController | undefined>;
  /** The holder closes the alert there. */
  onDismissed: () => void;
}

/** Says which wallets this phone can no longer use, and how it can again. */
export function DeviceChangedAlert({ alertControllerRef, onDismissed }: Props) {
  const view = useAlertViewControllerRef();
  const [text, setText] = useState('');
  const [width, setWidth] = useState(0);

  useLayoutEffect(() => {
    alertControllerRef.current = {
      showAlert(connectingCardId) {
        const list = lostPairCardIdList(connectingCardId);
        setText(i18n.t('pls_recovery_wallet_alert_content', { lostPairCardIdList: list }));
        view.current?.show();
      },
      dismissAlert: () => view.current?.dismiss(),
    };
  });

  return (
    <AlertView controllerRef={view} onBackPress={onDismissed} onDialogLayout={setWidth}>
      <AlertMarkdownText markdownText={text} />
      <ContainedButton
        style={styles.button}
        shape="rectangle"
        height={40}
        width={width - 32}
        textKey="cmm_gotIt"
        onClicked={onDismissed}
      />
    </AlertView>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginBottom: 8 } });
