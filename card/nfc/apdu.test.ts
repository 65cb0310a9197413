/*
 * Compares the NFC plugin's settings in app.json with the applet ids from the SDK's table.
 */
import { BACKUP_AID, CARDMANAGER_AID, MAIN_AID_RO, SSD_AID } from 'card-sdk/ota/applets.table';
import { expect, test } from 'vitest';
import app from '../../app.json';

test('the iOS settings list every applet that the application selects', () => {
  const [, settings] = app.expo.plugins.find(([name]) => name === 'react-native-nfc-manager') ?? [];
  // The list must match in length and order. Without the plugin, `settings` is undefined and the
  // test fails.
  expect(settings).toMatchObject({
    selectIdentifiers: [MAIN_AID_RO, BACKUP_AID, CARDMANAGER_AID, SSD_AID],
  });
});
