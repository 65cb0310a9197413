/*
 * Sends one command at a time to a tapped card and shows its status and its result as JSON. A
 * button passes its command to executeCardCommands, which runs it through the ref shared with
 * CardConnectionContainer, so that container must stay rendered. One of the commands also writes
 * the version it reads from the card to the database.
 */
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { getRoCardService } from 'card/registry';
import { useState } from 'react';
import { View } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { RadioMark } from '@/ui/radioButton/RadioButton';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { CardType } from '@/utils/cardId';
import { messageOf } from '@/utils/texts';
import { Divider, ScrollableBackgroundSafeAreaView, StyledButton, StyledText, StyledTitle } from '../kit';

/** Does nothing if the card isn't stored. */
export function updateSavedCardSeVersion(cardId: string, seVersion: number): void {
  // An empty ID is rejected before the lookup, and an unknown card is left alone rather than
  // created. The last argument of the update is the fixed text '0', whatever the card said.
  const cards = getCardRepository();
  if (cardId && cards.findOneById(cardId)) cards.updateSeAndMcuVersion(cardId, seVersion, '0');
}

const CARD_TYPES = [CardType.RO, CardType.UVO, CardType.M];

interface ListProps {
  chosen: CardType;
  onChange: (cardType: CardType) => void;
}

const ConnectCardTypeItemList = ({ chosen, onChange }: ListProps) =>
  CARD_TYPES.map(cardType => {
    // Only RO can be chosen, matching the commands below, which all use the RO card service. The
    // other types are listed but disabled, so the choice stays at its initial RO.
    const isSupported = cardType === CardType.RO;
    return (
      <Touchable
        key={cardType}
        role="radio"
        aria-checked={cardType === chosen}
        disabled={!isSupported}
        onPress={() => onChange(cardType)}
        style={{ flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: height.touch }}
      >
        <RadioMark isSelected={cardType === chosen} />
        <Text color={isSupported ? 'text1' : 'text3'}>
          {isSupported ? cardType : `${cardType} (Not Supported yet)`}
        </Text>
      </Touchable>
    );
  });

/**
 * The service is fetched inside each function, hence on the press and not when the module loads.
 * The labels double as React keys and must differ.
 */
const COMMANDS: [label: string, command: () => Promise<unknown>][] = [
  ['Get card ID', () => getRoCardService().getCardId()],
  ['Get card info', () => getRoCardService().getCardInfo()],
  [
    'Save the version that the card tells',
    async () => {
      const { cardId, SEVersion } = await getRoCardService().getCardInfo();
      // Converted because the stored version is a number: a text of '12' would be saved as 12.
      updateSavedCardSeVersion(cardId, Number(SEVersion));
      return { cardId, SEVersion };
    },
  ],
];

/** Sends single commands to any tapped card. */
export function TestCardCommands() {
  const [cardType, setCardType] = useState(CardType.RO);
  const [status, setStatus] = useState<string>();
  const [result, setResult] = useState<unknown>();
  const executeRef = useExecuteCardCommandsRef();

  const executeCardCommands = async (commands: () => Promise<unknown>) => {
    // Cleared before the card is tapped, so that the outcome of an earlier command isn't taken for
    // that of this one.
    setStatus(undefined);
    setResult(undefined);
    // The result is stored inside the wrapped command, so it is set only after the command has
    // succeeded. A rejection passes through to the button's handler, which shows its message as
    // the status.
    await executeRef.current(async () => setResult(await commands()), {
      skipVerify: true,
      ignoreCardNoAppletError: true,
    });
  };
  return (
    <ScrollableBackgroundSafeAreaView title="Card commands">
      <View>
        <ConnectCardTypeItemList chosen={cardType} onChange={setCardType} />
      </View>
      <Divider />
      {COMMANDS.map(([label, command]) => (
        <StyledButton
          key={label}
          title={label}
          onPress={() =>
            void executeCardCommands(command).then(
              () => setStatus(`${label}: done`),
              error => setStatus(`${label}: ${messageOf(error)}`),
            )
          }
        />
      ))}
      {!!status && <StyledTitle title={status} />}
      {result !== undefined && <StyledText text={JSON.stringify(result, null, 2)} />}
      <CardConnectionContainer inputCardType={cardType} executeCardCommandsRef={executeRef} />
    </ScrollableBackgroundSafeAreaView>
  );
}
