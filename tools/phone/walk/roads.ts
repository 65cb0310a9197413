/**
 * The test runs in the phones' script engine. Each one starts with a new phone. Buttons are found by test IDs and
 * translation keys, so that changed texts don't break a run.
 */
import { CoinType } from '@/coins/coinType.table';
import { navigationRef } from '@/features/navigation/rootNavigation';
import { PasswordTestIds } from '@/features/security/testIds.table';
import { WalletTestIds } from '@/features/wallet/testIds.table';
import { WelcomeTestIds } from '@/features/welcome/testIds.table';
import { ScreenLockType, settingActions } from '@/state/setting';
import { getStore } from '@/state/store';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { CommonTestIds, SetupInputTestIds } from '@/ui/testIds.table';
import { finger } from './finger';
import * as payments from './payments';
import { phone, print } from './phone';
import { measureSpeed } from './speed';

export interface Walk {
  road: string;
  /** The screens that open with nothing in hand. */
  plainScreens: string[];
  /** For presses at random. */
  seed: number;
  seconds: number;
}

const PHRASE = 'test test test test test test test test test test test junk';
const PASSWORD = 'Correct-horse-7';
const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

/** Where `ADDRESS` isn't one. */
const RECIPIENTS: Record<string, string> = {
  90: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17',
  91: 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
  '00BIP49': 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  '00BIP86': 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  DOGE: 'DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L',
  KAS: 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
  ADA: 'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
  SOL: 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL',
  C3: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
  TON: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
  SUI: `0x${'5e'.repeat(32)}`,
};

function tell(what: string, more = finger.texts().join(' · ')): void {
  finger.examine();
  print(`${String(phone.worked()).padStart(6)} ms  ${what}: ${more.slice(0, 160)}`);
}

const pressText = (key: TextKey) => finger.press(i18n.t(key));

async function start(language?: object): Promise<void> {
  if (language) phone.locales = [{ ...phone.locales[0], ...language }];
  phone.call('AppRegistry', 'runApplication', ['main', { rootTag: 1, initialProps: {} }, 1]);
  await phone.after(3000);
  finger.require(WelcomeTestIds.welcome_title);
}

async function beginSoftwareWallet(way: string): Promise<void> {
  await finger.press(WelcomeTestIds.welcome_btn_i_do_not_have_card);
  await phone.after(1500);
  await finger.press(way);
  await phone.after(1500);
}

async function choosePassword(): Promise<void> {
  await finger.type(SetupInputTestIds.password_text_field, PASSWORD);
  await finger.type(SetupInputTestIds.confirm_password_text_field, PASSWORD);
  await finger.press(SetupInputTestIds.agreement_checkbox);
  await finger.press(CommonTestIds.cmm_btn_completed);
}

/** Looks while others press: how much work there was until the home shows a coin. */
async function seeHome(): Promise<number> {
  for (let looks = 0; looks < 200 && !finger.find('Ethereum'); looks++) await phone.after(50);
  finger.require('Ethereum');
  return phone.worked();
}

async function restore(): Promise<void> {
  await beginSoftwareWallet(SetupInputTestIds.import_wallet_with_mnemonic_btn);
  await finger.type(SetupInputTestIds.mnemonic_text_field, PHRASE);
  const began = phone.worked();
  const home = seeHome();
  await choosePassword();
  tell(`restored in ${(await home) - began} ms of work`);
  // The search for more addresses continues in the background.
  await phone.after(8000);
  if (finger.find(i18n.t('cmm_gotIt'))) await pressText('cmm_gotIt');
}

const ROADS: Record<string, (walk: Walk) => Promise<void>> = {
  async create() {
    await start();
    tell('welcome');
    await beginSoftwareWallet(SetupInputTestIds.create_new_wallet_btn);
    await choosePassword();
    await phone.after(3000);
    const texts = finger.texts();
    const words: string[] = [];
    texts.forEach((text, place) => {
      if (/^\d+$/.test(text)) words[Number(text) - 1] = texts[place + 1] ?? '';
    });
    if (words.length < 12) throw new Error(`a phrase of ${words.length} words`);
    await finger.press(CommonTestIds.cmm_btn_next_step);
    await phone.after(1500);
    for (const word of words) {
      const button = finger
        .nodes()
        .find(
          node =>
            node.props.role === 'button' &&
            !node.props.accessibilityState?.disabled &&
            finger.textOf(node) === word,
        );
      await finger.press(button ?? word);
    }
    await phone.after(9000);
    finger.require('Ethereum');
    tell('a new wallet');
  },

  async screens({ plainScreens }) {
    await start();
    await restore();
    const tabs: TextKey[] = [
      'wallet_btn_receive',
      'mk_btn_title_earn',
      'wallet_listTab_nft',
      'wallet_listTab_crypto',
      'market_title',
      'explorer_title',
      'setting_title',
    ];
    for (const tab of tabs) {
      await pressText(tab);
      await phone.after(2000);
      tell(i18n.t(tab));
      if (tab === 'wallet_btn_receive') await finger.back();
    }
    for (const name of plainScreens) {
      navigationRef.dispatch({ type: 'NAVIGATE', payload: { name, params: {} } });
      await phone.after(1500);
      if (!finger.texts().length) throw new Error(`${name} leaves nothing on the screen`);
      finger.examine();
      navigationRef.dispatch({ type: 'POP_TO_TOP' });
      await phone.after(800);
    }
    tell('screens', `${plainScreens.length} opened`);
  },

  /** A prompt that the system ends imports nothing and says nothing, and a payment asks once more. */
  async finger() {
    phone.hasFinger = true;
    await start();
    await beginSoftwareWallet(SetupInputTestIds.import_wallet_with_mnemonic_btn);
    await finger.type(SetupInputTestIds.mnemonic_text_field, PHRASE);
    phone.promptEndsWith = 5;
    await choosePassword();
    await phone.after(4000);
    if (finger.find(i18n.t('cmm_gotIt')) || finger.find('Ethereum'))
      throw new Error('a cancelled prompt counts');
    phone.promptEndsWith = 7;
    await finger.press(CommonTestIds.cmm_btn_completed);
    await phone.after(4000);
    await pressText('cmm_gotIt');
    await phone.after(3000);
    await finger.press(CommonTestIds.cmm_btn_completed);
    await seeHome();
    const titles = new Set(phone.prompts);
    if (
      phone.prompts.length !== 3 ||
      !titles.has(i18n.t('authentication_title_required')) ||
      titles.size > 1
    ) {
      throw new Error(`asked ${phone.prompts.length} times: ${[...titles].join(', ')}`);
    }
    tell('opened by the third prompt');

    // By then the keychain's key has closed. The lock asks at once, and this prompt is cancelled.
    await phone.after(6000);
    phone.promptEndsWith = 10;
    const { dispatch } = getStore();
    dispatch(settingActions.screenLockTypeChange(ScreenLockType.BiometricAuthentication));
    dispatch(settingActions.setScreenLockAuthorized(false));
    await phone.after(3000);
    finger.require(PasswordTestIds.unlock_title);
    const onLock = finger.statusBar();
    await finger.type(PasswordTestIds.password_validation, 'wrong');
    await pressText('screenlock_btn_unlock');
    const refusal = i18n.t('passwordValidation_error_notCorrect');
    finger.require(refusal);
    if (!phone.announced.includes(refusal)) throw new Error('who can’t see isn’t told of a wrong password');
    const biometry = i18n.t(phone.platform === 'ios' ? 'biometry_faceId' : 'biometry_name_fingerprint');
    await finger.press(i18n.t('screenlock_biometric', { biometry }));
    await phone.after(3000);
    if (finger.find(PasswordTestIds.unlock_title)) throw new Error('the finger doesn’t open the lock');
    const bars = `${onLock}, ${finger.statusBar()}`;
    if (!/^light.*, dark/.test(bars)) throw new Error(`the clock can’t be read: ${bars}`);
    tell('locked, and opened again');
  },

  async send() {
    await start();
    await restore();
    const ether = `select_coin_${CoinType.ETH}`;
    await finger.pressTwice(WalletTestIds.wallet_send_btn, ether);
    // Gone if the second press has chosen it.
    await finger.press(ether);
    await phone.after(2500);
    await finger.type(SetupInputTestIds.address_text_input, ADDRESS);
    await finger.type(SetupInputTestIds.amount_text_input, '0.25');
    await finger.press(CommonTestIds.cmm_btn_next_step);
    await phone.after(5000);
    const began = phone.worked();
    await finger.press(`${CommonTestIds.cmm_btn_confirm}_transaction`);
    await phone.after(3000);
    await finger.type(PasswordTestIds.password_validation, PASSWORD);
    await pressText('cmm_confirm');
    await phone.after(9000);
    finger.require(i18n.t('tx_title_sent'));
    tell(`sent in ${phone.worked() - began} ms of work`);
  },

  /** Signs with the application's own code; the simulated chains check the signatures. */
  async chains() {
    await start();
    await payments.begin();
    for (const coinType of payments.coinTypes()) {
      const began = phone.worked();
      try {
        const { address } = await payments.open(coinType);
        const opened = phone.worked() - began;
        await payments.fund(coinType, address);
        const toAddress = RECIPIENTS[coinType] ?? ADDRESS;
        const { took } = await payments.pay({ coinType, toAddress, amount: '5' }, phone.worked);
        tell(coinType, `${address}, address ${opened} ms, signature ${took} ms`);
      } catch (error) {
        phone.fault(`payment of ${coinType}`, error);
      }
    }
  },

  async speed() {
    await start();
    await measureSpeed();
  },

  async languages() {
    await start({
      languageTag: 'ru-RU',
      languageCode: 'ru',
      decimalSeparator: ',',
      digitGroupingSeparator: ' ',
    });
    await restore();
    tell('Russian');
  },

  /** Presses, types and goes back at random. Leaves out buttons that would delete the wallet. */
  async anywhere({ seed, seconds }) {
    await start();
    await restore();
    const texts = [
      '0.01',
      '0,5',
      '1000000',
      'abc',
      ADDRESS,
      PASSWORD,
      'a@example.com',
      'https://example.com',
    ];
    let state = seed;
    const random = (most: number) => {
      state = (state * 1103515245 + 12345) % 2 ** 31;
      return Math.floor((state / 2 ** 31) * most);
    };
    const any = <Item>(list: Item[]) => list[random(list.length)];
    const road: string[] = [];
    const seen = new Set<string | undefined>();
    const end = phone.worked() + seconds * 1000;
    while (phone.worked() < end) {
      const nameOf = (node: (typeof free)[number]) =>
        node.props.accessibilityLabel || finger.textOf(node) || node.props.testID || '';
      const free = finger
        .nodes()
        .filter(({ props }) => props.onStartShouldSetResponder && !props.accessibilityState?.disabled);
      const harmless = free.filter(node => !/^(Delete|Erase|Reset|Remove)/.test(nameOf(node)));
      const fields = finger.inputs();
      const choice = random(12);
      // The last elements are on top.
      const target = choice < 8 ? any(harmless.slice(-14)) : any(harmless);
      const field = choice < 3 ? any(fields) : undefined;
      if (field) await finger.type(field, any(texts) ?? '');
      else if (choice === 11 || !target) await finger.back();
      else await finger.press(target);
      const route = navigationRef.getCurrentRoute()?.name;
      road.push(`${target ? nameOf(target).slice(0, 40) : 'back'} (${route})`);
      seen.add(route);
      if (!finger.texts().length)
        throw new Error(`nothing is left on the screen, after ${road.slice(-8).join(', ')}`);
    }
    tell('anywhere', `${road.length} steps, ${seen.size} screens`);
  },
};

/** Ends with a line that starts with "fine" or "FAULT". */
export async function walk(given: Walk): Promise<void> {
  await phone.sqlReady;
  await ROADS[given.road]?.(given).catch(error => phone.fault('road', error));
  const faults = phone.faults.filter(({ where }) => where !== 'reported');
  const lines = faults.map(({ where, text }) => `\n      ${where}: ${text.slice(0, 300)}`);
  print(`${faults.length ? 'FAULT' : 'fine '} ${given.road}${lines.join('')}`);
  phone.stop();
}
