/*
 * Draws a button for each kind of overlay and keeps the overlays themselves mounted beside the
 * buttons. Some are opened by a call through a controller ref; others follow a boolean or an error
 * in the state here, and close when that state is reset. A line of text reports the last choice
 * made in the action sheet or confirmed in the alert for a new address.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { ActionSheetContainer, useActionSheetControllerRef } from '@/ui/actionSheet/ActionSheetContainer';
import { Alert, useAlertControllerRef } from '@/ui/alert/Alert';
import { callShowAlert, DoNotShowAgainAlert, useShowAlertRef } from '@/ui/alert/DoNotShowAgainAlert';
import { ResetWalletModalView } from '@/ui/alert/ResetWalletModalView';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ApiFailedDialog } from '@/ui/errors/ApiFailedDialog';
import { ErrorAlert, useErrorAlertControllerRef } from '@/ui/errors/ErrorAlert';
import { drawing } from '@/ui/icon/Icon';
import { TextField } from '@/ui/input/TextField';
import { LinkText } from '@/ui/link/LinkText';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { IntroduceSupportedChainModal } from '@/ui/supportedChains/IntroduceSupportedChainModal';
import { Text } from '@/ui/text/Text';

/**
 * The array has no type annotation, so `as const` is what keeps bgColor the literal 'background2';
 * without it the type would widen to any string.
 */
const SEND_ACTIONS = [
  {
    key: 'BlockChainSend',
    Icon: drawing('arrow-up-right'),
    iconSize: 24,
    bgColor: 'background2' as const,
    title: 'To a blockchain address',
    description: 'Send to another wallet',
  },
  {
    key: 'FiatWithdrawal',
    Icon: drawing('landmark'),
    iconSize: 24,
    bgColor: 'background2' as const,
    title: 'To a bank account',
    description: 'Sell coins and have the money paid out',
  },
];

/**
 * Used once as the explanation in the modal, and twice in a row as the message of the long
 * question, to see how an alert copes with much text.
 */
const DUST =
  'Dust is an amount that is worth less than what it costs to send it. The network refuses it, so it stays in your wallet.';

/** The height of a phone's keyboard, which browsers don't have. */
const KEYBOARD = { paddingBottom: 336 };

/**
 * The answers have no effect beyond closing: both buttons of the question, the long question and
 * the deletion dismiss their own alert through its ref, and the reset only hides its modal. So
 * each overlay can be opened again and again.
 */
export function OverlaysGallery() {
  // The setter itself is the action sheet's clickAction, so whatever the sheet passes to it is
  // shown. Confirming the new address stores a fixed text instead.
  const [chosen, setChosen] = useState('nothing');
  // The reset and the chains modal get the setter along with the flag, so they can close
  // themselves.
  const [isReset, setIsReset] = useState(false);
  const [isIntroduced, setIsIntroduced] = useState(false);
  // The error doubles as the visibility: the dialog gets no separate flag, and pressing its button
  // sets this back to undefined.
  const [apiError, setApiError] = useState<Error>();
  const modal = useCommonModalRef();
  const actions = useActionSheetControllerRef();
  // Opened from two places: its own button, and the link inside the explanation modal. The link
  // doesn't close the modal first, so this alert has to work while another overlay is open.
  const question = useAlertControllerRef();
  const longQuestion = useAlertControllerRef();
  // Unlike the other alerts, this one gets its confirm handler with the call that opens it and not
  // as a prop. The handler must therefore be passed at each call.
  const newAddress = useShowAlertRef();
  // The backdrop and the panel's close button both lower this flag.
  const [isFormOpen, setIsFormOpen] = useState(false);
  // Sets the height of the whole panel. The five fields scroll within it, while the button comes
  // after the ScrollView and stays in place. The bottom padding that stands for the keyboard
  // belongs to the ModalView around the panel, and isn't passed to this hook.
  const formHeight = useModalViewHeight({ figmaModalHeight: 808 });
  const deletion = useAlertControllerRef();
  // Its showAlert takes the error to show, whereas the other alert refs here are opened without an
  // argument.
  const failure = useErrorAlertControllerRef();

  // Pairs of a label and what it opens. The label is also the React key, so it must be unique. The
  // optional calls make a press do nothing while a ref is still empty. The array is rebuilt at
  // each render, which is harmless because refs and state setters keep their identity.
  const buttons: [string, () => void][] = [
    ['Explanation', () => modal.current?.showModal({ title: 'What is dust?', content: DUST })],
    ['Action sheet', () => actions.current?.show()],
    ['Question', () => question.current?.showAlert()],
    ['Long question', () => longQuestion.current?.showAlert()],
    ['Ask once', () => callShowAlert(newAddress, { onConfirmed: () => setChosen('a new address') })],
    ['Error', () => failure.current?.showAlert(new Error('The node did not answer. Nothing was sent.'))],
    ['Failed service', () => setApiError(new Error('503'))],
    ['Reset', () => setIsReset(true)],
    ['Chains', () => setIsIntroduced(true)],
    ['Form over a keyboard', () => setIsFormOpen(true)],
    ['Delete', () => deletion.current?.showAlert()],
  ];

  // The overlays are part of the tree from the first render, not only once they are opened: a ref
  // can only reach a controller whose component is mounted. The German titles are there for their
  // length, as such words leave few places to break a line.
  return (
    <View style={{ gap: 16 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {buttons.map(([name, open]) => (
          <ContainedButton key={name} size="medium" color="secondary" text={name} onClicked={open} />
        ))}
      </View>
      <Text color="text3">Chosen: {chosen}</Text>

      <CommonModal
        modalRef={modal}
        contentElement={
          <LinkText
            text="Want to know more? <a>Ask a question</a> about it."
            onPressLink={() => question.current?.showAlert()}
          />
        }
      />
      <ActionSheetContainer
        title="Send"
        actions={SEND_ACTIONS}
        actionSheetRef={actions}
        clickAction={setChosen}
      />
      <Alert
        alertControllerRef={question}
        title="Leave this page?"
        message="What you have typed is lost."
        leftButtonText="Stay"
        onLeftButtonClicked={() => question.current?.dismissAlert()}
        rightButtonText="Leave"
        onRightButtonClicked={() => question.current?.dismissAlert()}
      />
      <Alert
        alertControllerRef={longQuestion}
        title="Bluetooth-Berechtigung für die Kartenverbindung erforderlich"
        message={`${DUST} ${DUST}`}
        leftButtonText="Abbrechen"
        onLeftButtonClicked={() => longQuestion.current?.dismissAlert()}
        rightButtonText="Zu den Systemeinstellungen"
        onRightButtonClicked={() => longQuestion.current?.dismissAlert()}
      />
      <DoNotShowAgainAlert
        showAlertRef={newAddress}
        storageKey="GALLERY_USER_HAS_CHECKED"
        title="Add an address?"
        message="Coins sent to your old addresses still reach you."
        leftButtonText="Cancel"
        rightButtonText="Add"
      />
      <Alert
        alertControllerRef={deletion}
        title="Delete Maya?"
        message="Only the contact goes. Your coins stay."
        isDestructive
        leftButtonText="Cancel"
        onLeftButtonClicked={() => deletion.current?.dismissAlert()}
        rightButtonText="Delete"
        onRightButtonClicked={() => deletion.current?.dismissAlert()}
      />
      <ModalView
        label="Add network"
        visible={isFormOpen}
        style={KEYBOARD}
        onBackdropPress={() => setIsFormOpen(false)}
      >
        <SheetPanel
          title="Benachrichtigungseinstellungen für Transaktionen"
          onClose={() => setIsFormOpen(false)}
          style={{ height: formHeight }}
        >
          <ScrollView contentContainerStyle={{ padding: 16, gap: 16 }}>
            {['Name', 'RPC URL', 'Chain ID', 'Currency symbol', 'Block explorer'].map(label => (
              <TextField key={label} label={label} error="" />
            ))}
          </ScrollView>
          <ContainedButton text="Add network" style={{ margin: 16 }} />
        </SheetPanel>
      </ModalView>
      <ErrorAlert errorAlertControllerRef={failure} />
      <ApiFailedDialog error={apiError} onPress={() => setApiError(undefined)} />
      <ResetWalletModalView
        visible={isReset}
        setVisible={setIsReset}
        titleI18nKey="resetAccountAlert_title_pleaseResetAccount"
        descI18nKey="resetAccountAlert_des_resetAccountDes"
        onPressReset={() => setIsReset(false)}
      />
      <IntroduceSupportedChainModal
        visible={isIntroduced}
        setVisible={setIsIntroduced}
        title="WalletConnect"
        description="Connects your wallet to a site without handing it your keys."
        supportedChains={[
          CoinType.ETH,
          CoinType.BSC,
          CoinType.MATIC,
          CoinType.ARETH,
          CoinType.OETH,
          CoinType.BASE,
        ]}
        developingChains={[CoinType.SOL, CoinType.XRP]}
      />
    </View>
  );
}
