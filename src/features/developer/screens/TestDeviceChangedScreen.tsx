/*
 * Checks which stores keep their data when the application moves to another phone. Each entry of
 * PLACES wraps one store behind the same read and write, and forAll runs an action on all of them
 * at once and collects one text per store. Writing puts the same time everywhere and reads it
 * back; after the move, Read shows what arrived.
 */
import { type ReactNode, useState } from 'react';
import { Text as PlatformText, View } from 'react-native';
import { asyncStore } from '@/platform/asyncStore';
import { keychain } from '@/platform/keychain';
import { asyncStorageTestActions, mmkvTestActions } from '@/state/developerSlices';
import { selectDomainState } from '@/state/hooks';
import { getStore } from '@/state/store';
import { corner, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { messageOf } from '@/utils/texts';
import { ScrollableBackgroundSafeAreaView, StyledButton, StyledText, StyledTitle } from '../kit';
import { getRealmInstance } from './testDatabase';

/**
 * Must stay the same between the write on the old phone and the read on the new one. The two state
 * entries don't use it; they keep their value in slices of their own.
 */
const KEY = 'test.deviceChanged';

/**
 * Both may be synchronous or not, since the callers await them either way.
 */
interface Place {
  read: () => Promise<string | null | undefined> | string;
  write: (value: string) => Promise<void> | void;
}

/**
 * Turns a database that can't be opened into an error, whose message then appears under Database
 * instead of a value.
 */
function requireDatabase() {
  const database = getRealmInstance();
  if (!database) throw new Error('The test database can’t be opened');
  return database;
}

/** Every storage that may or may not be transferred to a new phone. */
const PLACES: Record<string, Place> = {
  Keychain: { read: () => keychain.get(KEY), write: value => keychain.set(KEY, value) },
  'Asynchronous store': {
    read: () => asyncStore.getItem(KEY),
    write: value => asyncStore.setItem(KEY, value),
  },
  Database: {
    read: async () => requireDatabase().read(KEY),
    write: async value => requireDatabase().write(KEY, value),
  },
  'State, kept in the asynchronous store': {
    // Reads the state in memory, so directly after a write it shows the dispatched value, whether
    // or not that has been persisted. The read after the move is the real test.
    read: () => selectDomainState(getStore().getState()).asyncStorageTest.value,
    write: value => void getStore().dispatch(asyncStorageTestActions.setValue(value)),
  },
  'State, kept in the synchronous store': {
    read: () => selectDomainState(getStore().getState()).mmkvTest.value,
    write: value => void getStore().dispatch(mmkvTestActions.setValue(value)),
  },
};

/** Write a value here, move to another phone and read it there. */
export function TestDeviceChangedScreen() {
  const [texts, setTexts] = useState<Record<string, string>>({});
  const forAll = async (act: (place: Place) => Promise<string>) => {
    // Each failure is caught for its own store and becomes that store's text. Without this, one
    // failing store would reject Promise.all and hide the results of the others.
    const entries = Object.entries(PLACES).map(async ([name, place]) => [
      name,
      await act(place).catch(messageOf),
    ]);
    // Replaces all texts together once the slowest store has answered; until then the earlier ones
    // stay visible.
    setTexts(Object.fromEntries(await Promise.all(entries)));
  };
  // Null, undefined and an empty string all show as 'nothing'.
  const read = async (place: Place) => (await place.read()) || 'nothing';
  return (
    <ScrollableBackgroundSafeAreaView title="Change of phones">
      <StyledText text="Write a value into every store, bring the application’s data to another phone, and read there what came along." />
      <StyledButton
        title="Write the time"
        testID="device_write"
        onPress={() => {
          // Taken once, so that all stores get an identical value and can be compared later.
          const now = new Date().toISOString();
          void forAll(async place => {
            await place.write(now);
            return read(place);
          });
        }}
      />
      <StyledButton title="Read" testID="device_read" onPress={() => void forAll(read)} />
      {Object.keys(PLACES).map(name => (
        <View key={name} style={{ gap: space.xxs }}>
          <StyledTitle title={name} />
          <DataText>{texts[name] ?? '–'}</DataText>
        </View>
      ))}
    </ScrollableBackgroundSafeAreaView>
  );
}

const DataText = ({ children }: { children: ReactNode }) => (
  <PlatformText allowFontScaling={false} style={useStyles().box}>
    {children}
  </PlatformText>
);

/**
 * Declared after the components that use it, which works because they call it only when they
 * render, after the module has been evaluated.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: {
    ...textStyle.support,
    color: colors.text2,
    padding: space.s,
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
  },
}));
