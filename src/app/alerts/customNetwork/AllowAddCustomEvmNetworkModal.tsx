/*
 * Shows the sheet on which the user allows or rejects a network, and passes the answer on.
 * Visibility is kept here and apart from the request, so that the sheet can leave at once while
 * the request is still being worked on. Rejecting settles the request immediately; allowing it
 * hides the sheet, saves the network and settles when that has ended, well or badly.
 */
import { useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CustomEvmFaqModal } from '@/features/customEvm/CustomEvmFaqModal';
import { ModalHeader } from '@/features/customEvm/ModalHeader';
import type { CustomNetworkInput } from '@/state/flow';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { foreignText } from '@/utils/foreignText';
import { useSaveRequestedNetwork } from './useSaveRequestedNetwork';

interface Props {
  /**
   * Undefined before the first request. It may outlast the request, so that the text remains while
   * the sheet closes.
   */
  customNetwork?: CustomNetworkInput;
  /** Whether the web page still waits for an answer. It may be closed before it gets one. */
  isAsked: boolean;
  /**
   * Called with the coin of the stored network, before onSettled. A refused network doesn't get
   * here.
   */
  onSaved: (coinType: CoinType) => void;
  /** Called once the network is stored or rejected. */
  onSettled: () => void;
}

/** Shows the exact network that a web page wants to add. Stores it only if the user agrees and the data is valid. */
export function AllowAddCustomEvmNetworkModal({ customNetwork, isAsked, onSaved, onSettled }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const save = useSaveRequestedNetwork(onSaved);
  const [isVisible, setIsVisible] = useState(false);
  const [isHelpVisible, setIsHelpVisible] = useState(false);
  // Runs for each new request object, so a second request opens the sheet that was hidden after
  // the first. Rendering again with the same object doesn't reopen it.
  useEffect(() => setIsVisible(!!customNetwork), [customNetwork]);
  const hide = () => setIsVisible(false);
  // Shared by the Cancel button, the header's close button and the backdrop: each way out counts
  // as a rejection and ends the request.
  const cancel = () => {
    hide();
    onSettled();
  };
  // Comes after the hooks, because React needs the same hooks in the same order on each render.
  if (!customNetwork) return null;

  // The sheet is visible only while both flags hold: isVisible falls with the user's answer,
  // isAsked when the request leaves the state. The panel takes at most 85% of the window, 680 of
  // 800 for example, and longer content scrolls between the header and the buttons.
  return (
    <>
      <ModalView
        visible={isVisible && isAsked}
        onBackdropPress={cancel}
        bottomSafeAreaColor={styles.panel.backgroundColor}
        label={t('addNetwork_title')}
      >
        <View style={[styles.panel, { maxHeight: window.height * 0.85 }]}>
          <ModalHeader
            title={t('addNetwork_title')}
            onPressClose={cancel}
            onPressRightBtn={() => setIsHelpVisible(true)}
          />
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <Text color="text2">{t('addNetwork_title_allowAddNetwork')}</Text>
            <View style={styles.values}>
              <InfoGroupView title={t('networkName_title')} content={customNetwork.networkName} />
              <InfoGroupView title={t('chainID_title')} content={customNetwork.chainId} />
              <InfoGroupView title={t('rpcUrl_title')} content={customNetwork.rpcUrl} />
              <InfoGroupView title={t('symbol_title')} content={customNetwork.symbol} />
              <InfoGroupView title={t('blockchainExplore_title')} content={customNetwork.explorer || '-'} />
            </View>
          </ScrollView>
          <TwoHorizontalButtons
            height={height.button}
            leftButtonText={t('btn_cancel')}
            onLeftButtonClicked={cancel}
            rightButtonText={t('cmm_allow')}
            onRightButtonClicked={() => {
              // Hidden before saving, because the save shows a loading overlay and toasts, which
              // shouldn't compete with the sheet.
              hide();
              // The save handles its own errors and resolves after a refusal too, so the request
              // is settled in both cases.
              void save(customNetwork).finally(onSettled);
            }}
          />
        </View>
      </ModalView>
      <CustomEvmFaqModal visible={isHelpVisible} setVisible={setIsHelpVisible} />
    </>
  );
}

/**
 * The title is the app's own text, but the content comes from the web page and therefore goes
 * through foreignText.
 */
function InfoGroupView({ title, content }: { title: string; content: string }) {
  return (
    <View>
      <Text variant="support" color="text3">
        {title}
      </Text>
      <Text variant="bodyStrong">{foreignText(content, 200)}</Text>
    </View>
  );
}

/**
 * With flexGrow 0 the list takes no more height than its content, so a short request gives a low
 * sheet.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: space.xs,
    paddingBottom: space.m,
  },
  scroll: { flexGrow: 0 },
  content: { gap: space.m, paddingHorizontal: edge.card, paddingVertical: space.m },
  values: {
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.stroke,
  },
}));
