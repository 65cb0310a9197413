/*
 * Lets the user choose a new value for the stored protection setting and confirm it in a sheet.
 * The outer component holds the choice as a draft and compares it with the store; the inner view
 * only displays the draft and reports what was pressed. Nothing reaches the store before the
 * confirm button is pressed, which then also closes the sheet and shows a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useEnableMevProtection, walletActions } from '@/state/wallet';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useShowToast } from '@/ui/toast/useShowToast';

interface Props {
  isVisible: boolean;
  hideModal: () => void;
}

/** Turns the protection on or off, for this and all later transactions. Closing it changes nothing. */
export function MevProtectionModal({ isVisible, hideModal }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const dispatch = useDispatch();
  const stored = useEnableMevProtection();
  // The stored value is read into the draft only at mount. If the closed sheet stayed mounted, it
  // would open again with the abandoned choice, and a change of the setting made elsewhere
  // wouldn't move the switch.
  const [isMevProtectionEnabled, setIsMevProtectionEnabled] = useState(stored);
  return (
    <MevProtectionModalView
      isVisible={isVisible}
      hideModal={hideModal}
      isMevProtectionEnabled={isMevProtectionEnabled}
      setIsMevProtectionEnabled={setIsMevProtectionEnabled}
      isConfirmBtnDisabled={isMevProtectionEnabled === stored}
      onConfirm={() => {
        console.log('MevProtectionModal >>> enableMEVProtectionChanged to: ', isMevProtectionEnabled);
        // The toast below reads the draft of this render, not the store, so it names the value
        // that is dispatched here.
        dispatch(walletActions.enableMEVProtectionChanged(isMevProtectionEnabled));
        hideModal();
        showToast(t(isMevProtectionEnabled ? 'tx_mevIsOpened' : 'tx_mevIsClosed'));
      }}
    />
  );
}

interface ViewProps extends Props {
  isMevProtectionEnabled: boolean;
  setIsMevProtectionEnabled: (isEnabled: boolean) => void;
  /**
   * True while the draft equals the stored value: with true stored, switching off enables the
   * button, and switching on again disables it.
   */
  isConfirmBtnDisabled: boolean;
  onConfirm: () => void;
}

function MevProtectionModalView(props: ViewProps) {
  const { isVisible, hideModal, isMevProtectionEnabled, setIsMevProtectionEnabled } = props;
  const { t } = useTranslation();
  const title = t('tx_title_mevProtection');
  const label = t('tx_label_mevProtection');
  return (
    <Sheet visible={isVisible} title={title} onClose={hideModal} style={styles.panel}>
      <View style={styles.body}>
        <Text color="text2">{t('tx_des_mevProtection')}</Text>
        <View style={styles.row}>
          <Text variant="bodyStrong" style={styles.label}>
            {label}
          </Text>
          <Switch value={isMevProtectionEnabled} onValueChange={setIsMevProtectionEnabled} label={label} />
        </View>
      </View>
      <ContainedButton
        textKey="cmm_confirm"
        testId="apply_mev_protection"
        disabled={props.isConfirmBtnDisabled}
        style={styles.button}
        onClicked={props.onConfirm}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.m },
  body: { gap: space.m, paddingHorizontal: edge.text, paddingVertical: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 44 },
  label: { flex: 1 },
  button: { marginHorizontal: edge.card },
});
