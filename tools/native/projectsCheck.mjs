/** Proves that the generated native projects have what phones ask for, and that `patches/` fits the packages. */
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from '../install.mjs';

/**
 * These paths are relative to ROOT and contain the application's name or package. After a change
 * of either, isMade finds no file there and reports the rows as lacking.
 */
const ENTITLEMENTS = 'ios/Quendalion/Quendalion.entitlements';
const INFO = 'ios/Quendalion/Info.plist';
const IOS_ICON = 'ios/Quendalion/Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png';
/**
 * The manifest before Gradle merges those of the libraries into it, so marks such as
 * tools:node="remove" can still be read here.
 */
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
/**
 * noCovers.cjs and twoFingers.cjs write into this file, and rows below look for pieces of their
 * text. Whoever rewords the Kotlin there must change the patterns here, too.
 */
const ACTIVITY = 'android/app/src/main/java/com/quendalion/wallet/MainActivity.kt';
const RESOURCES = 'android/app/src/main/res';

/**
 * The lookahead reads on to the end of the element and refuses one that says remove: a CAMERA
 * entry with tools:node="remove" takes the permission away, so it doesn't count as having it. The
 * quote after the name keeps NFC from matching a longer name that begins with it.
 */
const permission = name =>
  new RegExp(`<uses-permission android:name="android.permission.${name}"(?![^>]*remove)`);
/**
 * This mark makes the manifest merger drop a permission that a library declares. The mere absence
 * of the entry wouldn't do, because the library's own would then reach the built application. The
 * mark has to follow the name directly.
 */
const removed = name => new RegExp(`android.permission.${name}" tools:node="remove"`);
/**
 * The key alone isn't enough: at least one character must stand in the string after it, so an
 * empty reason counts as lacking. The backslash of \s is doubled because the pattern is built from
 * a text.
 */
const reason = key => new RegExp(`<key>${key}</key>\\s*<string>.+</string>`);

/** Whether a PNG has no alpha channel: its colour type is 2. */
const isOpaque = file => file[25] === 2;

/** What a phone lacks without it, the generated file, and what that must contain. */
const ROWS = [
  ['notifications on iPhones', ENTITLEMENTS, /<key>aps-environment<\/key>/],
  ['notifications on iPhones', INFO, /<string>remote-notification<\/string>/],
  ['NFC on iPhones', ENTITLEMENTS, /readersession\.formats<\/key>\s*<array>\s*<string>TAG</],
  ['NFC on iPhones', INFO, reason('NFCReaderUsageDescription')],
  ['Bluetooth on iPhones', INFO, reason('NSBluetoothAlwaysUsageDescription')],
  ['Face ID', INFO, reason('NSFaceIDUsageDescription')],
  ['the camera on iPhones', INFO, reason('NSCameraUsageDescription')],
  ['a reason that the App Store asks for', INFO, reason('NSLocationWhenInUseUsageDescription')],
  ['an icon that the App Store takes', IOS_ICON, isOpaque],
  [
    'scenes, without which Xcode 27’s builds end at their start',
    INFO,
    /<key>UIApplicationSceneManifest<\/key>/,
  ],
  [
    'the colour of clock and battery on iPhones',
    INFO,
    /ViewControllerBasedStatusBarAppearance<\/key>\s*<true\/>/,
  ],
  [
    'the colour of clock and battery on iPhones',
    INFO,
    /UIStatusBarStyle<\/key>\s*<string>UIStatusBarStyleDarkContent</,
  ],
  [
    'pages that never stand upside down on iPhones',
    INFO,
    /UISupportedInterfaceOrientations<\/key>\s*<array>\s*<string>UIInterfaceOrientationPortrait<\/string>\s*<\/array>/,
  ],
  ['a reason to save pictures on iPhones', INFO, reason('NSPhotoLibraryAddUsageDescription')],
  ['patches in the iOS build', 'ios/Podfile', /patch-package/],
  ['the launch picture on iPhones', 'ios/Quendalion/SplashScreen.storyboard', /image="SplashScreenLogo"/],
  ['the font on iPhones', INFO, /<string>Inter_400Regular\.ttf<\/string>/],
  ['NFC on Android', MANIFEST, permission('NFC')],
  ['Bluetooth on Android', MANIFEST, permission('BLUETOOTH_SCAN')],
  ['the camera on Android', MANIFEST, permission('CAMERA')],
  ['sound for pages that film on Android', MANIFEST, permission('RECORD_AUDIO')],
  ['sound for pages that film on Android', MANIFEST, permission('MODIFY_AUDIO_SETTINGS')],
  ['the fingerprint on Android', MANIFEST, permission('USE_BIOMETRIC')],
  ['no right to draw over others', MANIFEST, removed('SYSTEM_ALERT_WINDOW')],
  ['other applications kept off the screen', MANIFEST, permission('HIDE_OVERLAY_WINDOWS')],
  [
    'other applications kept off the screen',
    ACTIVITY,
    /runCatching \{ window\.setHideOverlayWindows\(true\) \}/,
  ],
  ['one declaration of each permission', MANIFEST, removed('ACCESS_FINE_LOCATION')],
  ['one declaration of each permission', MANIFEST, removed('ACCESS_COARSE_LOCATION')],
  [
    'texts that are drawn as they are measured',
    `${RESOURCES}/values/styles.xml`,
    /useBoundsForWidth"[^>]*>false</,
  ],
  ['texts that are drawn as they are measured', `${RESOURCES}/values/styles.xml`, /"android:textViewStyle"/],
  ['what catches a second finger that leaves a page', ACTIVITY, /pointerIndex/],
  ['a task of its own on Android', MANIFEST, /android:taskAffinity=""/],
  [
    'a page that outlives a change of the phone’s letters',
    MANIFEST,
    /MainActivity"[^>]*\|fontScale\|fontWeightAdjustment\|navigation\|density\b/,
  ],
  ['secrets that stay on the phone', MANIFEST, /android:allowBackup="false"/],
  ['secrets that stay on the phone', MANIFEST, /dataExtractionRules="@xml\/data_extraction_rules"/],
  ['an icon on Android', `${RESOURCES}/mipmap-anydpi-v26/ic_launcher.xml`, /ic_launcher_foreground/],
  ['the launch picture on Android', ACTIVITY, /SplashScreenManager\.registerOnActivity/],
  [
    'the theme’s colour below the page',
    `${RESOURCES}/values/styles.xml`,
    /enforceNavigationBarContrast"[^>]*>false</,
  ],
  ['patches in the Android build', 'android/app/build.gradle', /patch-package/],
];

/**
 * A file that wasn't generated counts as lacking what its row wants, so without the native
 * projects every row is reported instead of an exception ending the check. Patterns get the file
 * as text; a function such as isOpaque gets the bytes as they are, since decoding a PNG as text
 * would move its offsets.
 */
function isMade([, file, wanted]) {
  const at = path.join(ROOT, file);
  if (!existsSync(at)) return false;
  const made = readFileSync(at);
  return wanted instanceof RegExp ? wanted.test(made.toString()) : wanted(made);
}

/** An Android build on this machine may have applied them already. */
const fits = patch =>
  [[], ['--reverse']].some(
    way => spawnSync('git', ['apply', '--check', ...way, `patches/${patch}`], { cwd: ROOT }).status === 0,
  );

/**
 * Collects all faults before anything is printed, so one run shows the whole list. Without the
 * CAMERA entry, for example, the first part gives "android/app/src/main/AndroidManifest.xml lacks
 * the camera on Android". Two failing rows with the same file and words give the same sentence
 * twice. A patch is a fault only if it can be neither applied nor taken back; git's --check tries
 * both without changing a file.
 */
const faults = [
  ...ROWS.filter(row => !isMade(row)).map(([what, file]) => `${file} lacks ${what}`),
  ...readdirSync(path.join(ROOT, 'patches'))
    .filter(patch => !fits(patch))
    .map(patch => `patches/${patch} doesn’t fit the installed package`),
];
for (const fault of faults) console.error(`native: ${fault}`);
// Sets the code instead of calling process.exit, so that Node ends by itself once the lines above
// are written. A single fault is enough for 1, which stops a script that calls this.
process.exitCode = faults.length ? 1 : 0;
