/**
 * Plans and builds Cardano transactions. The fee estimate creates a plan: the spent outputs, the change and the fee.
 * The transaction is later built from exactly this plan, and must balance.
 */
import '@/platform/nodeBuffer';
import { address as addresses, Transaction, types, utils } from '@stricahq/typhonjs';
import {
  type CardanoTransaction,
  genValue,
  type Integer,
  type Token,
} from 'coin-packages/cardano/transaction';
import { isAdaToken } from '@/coins/coinType';
import { MassTooLargeError } from '@/coins/transactionErrors';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import {
  AdaDataType,
  type AdaFee,
  type AdaRawData,
  type AdaTokenAmount,
  type AdaUtxo,
  DEPOSIT_ADA,
  getStakeDeposit,
  MOST_INPUTS_ON_CARD,
  parseAdaToLovelace,
  parseLovelaceToAda,
} from './adaRawData';
import { computeChangeAssets, resolveSentToken } from './changeAssets';
import {
  MAINNET_MAX_TX_SIZE,
  MAINNET_MAX_VALUE_SIZE,
  MAINNET_UTXO_COST_PER_BYTE,
  openRoom,
  ROOM,
} from './room';

// The size of an amount's encoding counts towards its own minimum. These placeholders, of 5 and 9 bytes, are used until
// the amount is known.
const OUTPUT_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER = 65_536;
/**
 * 2^32 is the smallest number that CBOR writes in 9 bytes, just as 65,536 is the smallest one in
 * 5.
 */
const CHANGE_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER = 4_294_967_296;
/**
 * Every fee from 65,536 to 4,294,967,295 lovelace takes the same 5 bytes, so replacing the
 * placeholder by such a fee leaves the size unchanged.
 */
const FEE_CBOR_WIDTH_PLACEHOLDER = 65_536;

/** Cards encode the certificate of an abstention as a set, which the library doesn't count. */
const ABSTENTION_TAG_BYTES = 3;

/** A plan, or the transaction built from it, is inconsistent. */
export class AdaTxPlanMismatchError extends Error {
  override readonly name = 'AdaTxPlanMismatchError';
}

/** The tokens in the change don't fit into one output. */
export class AdaMultipleChangeOutputsError extends MassTooLargeError {
  override readonly name = 'AdaMultipleChangeOutputsError';
}

/**
 * What planTyphonTransaction hands on. Amounts are whole lovelace in decimal text, and a change of
 * "0" stands for a transaction without a change output.
 */
export interface AdaTxPlan {
  selectedUtxos: AdaUtxo[];
  changeLovelace: string;
  feeLovelace: string;
  /** Whether the outputs cover the payment. */
  isEnough: boolean;
}

/** The library contains an older copy of bignumber.js, which can read our numbers. */
const number = (value: string | number | BigNumber) => new BigNumber(value) as never as types.Token['amount'];
/**
 * Without an argument, toFixed never uses an exponent, which toString of these numbers does from
 * 1e21 on.
 */
const text = (value: { toFixed(): string }) => value.toFixed();

const parseAddress = (address: string) => utils.getAddressFromString(address) as types.ShelleyAddress;

export const toTyphonTokens = (tokens: readonly AdaTokenAmount[] = []): types.Token[] =>
  tokens.map(({ policyId, assetName, amount }) => ({ policyId, assetName, amount: number(amount) }));

/**
 * The result is in lovelace. It grows with the tokens, whose names and amounts make the output
 * longer, and with the width of the placeholder, but not with the placeholder's value beyond that.
 */
function minimumOf(address: types.CardanoAddress, tokens: readonly AdaTokenAmount[], placeholder: number) {
  const output = { address, amount: number(placeholder), tokens: toTyphonTokens(tokens) };
  return text(utils.calculateMinUtxoAmountBabbage(output, number(MAINNET_UTXO_COST_PER_BYTE)));
}

/** The minimum ADA in the recipient's output with these tokens. */
export const calculateTokenOutputMinAda = (tokens: readonly AdaTokenAmount[], address: string): string =>
  parseLovelaceToAda(minimumOf(parseAddress(address), tokens, OUTPUT_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER));

/** The minimum ADA in the change output with these tokens. */
export const calculateTokenChangeMinAda = (tokens: readonly AdaTokenAmount[], address: string): string =>
  parseLovelaceToAda(minimumOf(parseAddress(address), tokens, CHANGE_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER));

/** Only the length matters. */
const SOME_ADDRESS_BYTES = 57;

/**
 * Takes a blank address of the usual length, so that the minimum is known before there is a
 * recipient.
 */
const getAdaOnlyMinimum = (placeholder: number) =>
  minimumOf(utils.getAddressFromHex(Buffer.alloc(SOME_ADDRESS_BYTES)), [], placeholder);
export const getAdaOnlyOutputMinUtxoLovelace = () =>
  getAdaOnlyMinimum(OUTPUT_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER);
/** For callers that treat change separately. The current rules only depend on the output itself. */
export const getAdaOnlyChangeMinUtxoLovelace = () =>
  getAdaOnlyMinimum(CHANGE_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER);
export const getAdaOnlyOutputMinUtxoAda = () => parseLovelaceToAda(getAdaOnlyOutputMinUtxoLovelace());

/**
 * Converts from ADA to lovelace, and the output's number from decimal text. The library calculates
 * in lovelace throughout.
 */
const toInput = ({ txId, output_no, value, tokens, address }: AdaUtxo): types.Input => ({
  txId,
  index: Number.parseInt(output_no, 10),
  amount: number(parseAdaToLovelace(value)),
  tokens: toTyphonTokens(tokens),
  address: parseAddress(address),
});

const toTokenAmount = ({ policyId, assetName, amount }: types.Token): AdaTokenAmount => ({
  policyId,
  assetName,
  amount: text(amount),
});

/**
 * The way back from toInput, for the plan and for the room's count. Marks such as isDisputed are
 * lost here, so they have to be read from the original list.
 */
const toDomainUtxo = ({ txId, index, amount, tokens, address }: types.Input): AdaUtxo => ({
  txId,
  output_no: String(index),
  value: parseLovelaceToAda(text(amount)),
  address: address.getBech32(),
  tokens: tokens.map(toTokenAmount),
});

export const mapDomainUtxosFromTyphonInputs = (inputs: readonly types.Input[]): AdaUtxo[] =>
  inputs.map(toDomainUtxo);

/**
 * Only base addresses carry a stake credential. For others, no certificates are made, and a
 * withdrawal throws.
 */
const stakeCredentialOf = (address: types.ShelleyAddress) =>
  address instanceof addresses.BaseAddress ? address.stakeCredential : undefined;

/** Empty for addresses without a stake key. */
function buildCertificates(rawData: AdaRawData, stakeCredential?: types.Credential): types.Certificate[] {
  if (!stakeCredential) return [];
  // A function, so that the deposit is only looked up for the two kinds of certificate that name
  // one.
  const deposit = () => number(parseAdaToLovelace(getStakeDeposit(rawData)));
  const { CertificateType } = types;
  const register = (): types.Certificate => ({
    type: CertificateType.STAKE_KEY_REGISTRATION,
    cert: { stakeCredential, deposit: deposit() },
  });
  const delegate = (): types.Certificate => {
    if (!rawData.stakePoolId) throw new Error('buildCertificates >>> stakePoolId missing');
    return {
      type: CertificateType.STAKE_DELEGATION,
      cert: { stakeCredential, poolHash: rawData.stakePoolId },
    };
  };
  switch (rawData.dataType) {
    case AdaDataType.register:
      return [register()];
    case AdaDataType.delegate:
      return [delegate()];
    // The ledger applies certificates in their order, and a key must be registered before it can
    // delegate.
    case AdaDataType.registerAndDelegate:
      return [register(), delegate()];
    // The refunded deposit counts as inflow in assertValueConserved, so it raises the change
    // rather than being paid to an output of its own.
    case AdaDataType.deregister:
      return [
        { type: CertificateType.STAKE_KEY_DE_REGISTRATION, cert: { stakeCredential, deposit: deposit() } },
      ];
    case AdaDataType.alwaysAbstain: {
      const dRep = { type: types.DRepType.ABSTAIN, key: undefined };
      return [{ type: CertificateType.VOTE_DELEGATION, cert: { stakeCredential, dRep } }];
    }
    // A withdrawal ends here: it needs no certificate and is added by createBaseTyphonTransaction.
    default:
      return [];
  }
}

/**
 * A token can't travel without ADA. If one is sent, the output therefore gets the least ADA that
 * it must hold, and the requested amount of ADA is only used when there is no token.
 */
function buildRecipient(rawData: AdaRawData): types.Output {
  const address = utils.getAddressFromString(rawData.toAddress);
  const sent = resolveSentToken(rawData, 'createBaseTyphonTransaction');
  if (!sent) return { address, amount: number(parseAdaToLovelace(rawData.amount)), tokens: [] };
  const minimum = minimumOf(address, [sent], OUTPUT_MIN_UTXO_AMOUNT_CBOR_PLACEHOLDER);
  return { address, amount: number(minimum), tokens: toTyphonTokens([sent]) };
}

/** Everything except inputs, change and fee. */
export function createBaseTyphonTransaction(rawData: AdaRawData, utxos?: readonly AdaUtxo[]) {
  // Before the network's fee values are known, both parts of the fee are 0. The time limit is
  // hexadecimal text: "0x10" gives 16.
  const { minFeeA, minFeeB, ttl = '0x0' } = rawData.fee?.feeInfo ?? { minFeeA: '0', minFeeB: '0' };
  const none = number(0);
  const feePerByte = parseAdaToLovelace(minFeeA || '0');
  const uncounted = rawData.dataType === AdaDataType.alwaysAbstain ? ABSTENTION_TAG_BYTES : 0;
  // The library calculates bytes times minFeeA plus minFeeB. The uncounted bytes go into the
  // constant part: at 44 lovelace per byte, an abstention adds 3 × 44 = 132. Without this, the fee
  // would fall short of what the card's encoding costs.
  const leastFee = new BigNumber(feePerByte).times(uncounted).plus(parseAdaToLovelace(minFeeB || '0'));
  // The values for scripts and collateral can be zero or empty, because nothing here adds a script
  // to the transaction.
  const transaction = new Transaction({
    protocolParams: {
      minFeeA: number(feePerByte),
      minFeeB: number(leastFee),
      stakeKeyDeposit: number(parseAdaToLovelace(DEPOSIT_ADA)),
      lovelacePerUtxoWord: none,
      utxoCostPerByte: number(MAINNET_UTXO_COST_PER_BYTE),
      collateralPercent: none,
      priceSteps: none,
      priceMem: none,
      languageView: { PlutusScriptV1: [], PlutusScriptV2: [], PlutusScriptV3: [] },
      maxValueSize: MAINNET_MAX_VALUE_SIZE,
      minFeeRefScriptCostPerByte: none,
    },
  });
  transaction.setTTL(Number.parseInt(ttl, 16));
  const changeAddress = parseAddress(rawData.fromAddress);
  // The recipient must be added before any change: planTyphonTransaction and toSignable take the
  // first output of a transfer for the recipient's.
  if (rawData.dataType === AdaDataType.transfer) transaction.addOutput(buildRecipient(rawData));
  else {
    const stakeCredential = stakeCredentialOf(changeAddress);
    for (const certificate of buildCertificates(rawData, stakeCredential)) {
      transaction.addCertificate(certificate);
    }
    if (rawData.dataType === AdaDataType.withdraw) {
      if (!stakeCredential) throw new Error('getRewardAddressFromChangeAddress >>> stakeCredential missing');
      transaction.addWithdrawal({
        rewardAccount: new addresses.RewardAddress(types.NetworkId.MAINNET, stakeCredential),
        amount: number(parseAdaToLovelace(rawData.withdrawAmount || '0')),
      });
    }
  }
  // The inputs are returned but not yet added, because their order and number are up to the
  // caller. Planning starts from all known outputs, while building passes just those that the plan
  // has selected.
  return { transaction, inputs: (utxos ?? rawData.fee?.utxos ?? []).map(toInput), changeAddress };
}

/**
 * The richest first.
 */
const byLovelace = (a: types.Input, b: types.Input) => b.amount.minus(a.amount).toNumber();

const unitsOf = ({ policyId, assetName }: AdaTokenAmount, { tokens }: types.Input): BigNumber =>
  tokens
    .filter(token => token.policyId === policyId && token.assetName === assetName)
    .reduce((sum, { amount }) => sum.plus(text(amount)), new BigNumber(0));

/**
 * First as many outputs with the token as needed, the richest first. Then those without it, and finally the remaining
 * ones with it.
 */
export function orderUtxosForTokenTransfer(inputs: types.Input[], sent: AdaTokenAmount): types.Input[] {
  const holds = (input: types.Input) =>
    input.tokens.some(
      ({ policyId, assetName }) => policyId === sent.policyId && assetName === sent.assetName,
    );
  const sorted = [...inputs].sort(byLovelace);
  const taken: types.Input[] = [];
  const left: types.Input[] = [];
  let collected = new BigNumber(0);
  for (const input of sorted.filter(holds)) {
    // Checked before the input is added, so the one that reaches the amount is still taken. To
    // send 100, with holders of 60, 70 and 30 units in this order, the first two are taken (130)
    // and the third goes to the end.
    if (collected.gte(sent.amount)) left.push(input);
    else {
      taken.push(input);
      collected = collected.plus(unitsOf(sent, input));
    }
  }
  return [...taken, ...sorted.filter(input => !holds(input)), ...left];
}

/** All tokens of a spent output come back in the change, which costs more with each, and cards have little room for it. */
const byTokens = (a: types.Input, b: types.Input) => a.tokens.length - b.tokens.length || byLovelace(a, b);

/** The library selects the inputs in their order, adds the change and sets the fee. */
function prepareInOrder(rawData: AdaRawData, order: (inputs: types.Input[]) => types.Input[]): Transaction {
  // Splits the inputs in two: those that are certainly needed are added at once, and the rest is
  // offered to the library, which takes from it what the fee and the change still require.
  const { transaction, inputs, changeAddress } = createBaseTyphonTransaction(rawData);
  // Counts the disputed outputs and takes as many from the front, so fee.utxos must list them
  // first. They stay ahead of the others whatever the order.
  const disputed = inputs.slice(0, rawData.fee?.utxos?.filter(({ isDisputed }) => isDisputed).length ?? 0);
  const others = order(inputs).filter(input => !disputed.includes(input));
  const room = openRoom(ROOM);
  const sent = resolveSentToken(rawData, 'prepareInOrder');
  const { ada } = transaction.getOutputAmount();
  // What the inputs have to cover: outputs and deposits, less withdrawals and refunds. This can be
  // negative: with a withdrawal of 5 ADA and no outputs or deposits it is -5,000,000, and the
  // first input is already enough.
  const paid = ada.plus(transaction.getAdditionalOutputAda()).minus(transaction.getAdditionalInputAda());
  let coins = number(0);
  let units = new BigNumber(0);
  // For each input, the library weighs all tokens anew: those that are needed in any case are added here.
  const rest: types.Input[] = [];
  // The library itself always spends the first one that it gets.
  const isForced = (input: types.Input) => disputed.slice(0, -1).includes(input);
  for (const input of [...disputed, ...others]) {
    // An output that doesn't fit is passed over, but a later one with fewer tokens may still fit.
    if (!room.add(toDomainUtxo(input))) continue;
    coins = coins.plus(input.amount);
    if (sent) units = units.plus(unitsOf(sent, input));
    // The room counts every token of the inputs as coming back. When some are sent, its figure
    // could be too high and would force inputs that aren't needed.
    const kept = sent ? 0 : room.getKept();
    // The fee is left out, so the input that reaches the sum is offered rather than added. To pay
    // 10 ADA from 6, 5 and 3 without tokens, 6 is added, then 5 and 3 are offered, and the library
    // takes the 3 only if needed.
    const isEnough = coins.gte(paid.plus(kept)) && units.gte(sent?.amount ?? 0);
    // Once one input is offered, all later ones are too, which keeps the order. A forced one is
    // added even if the sum is reached, while the last disputed one may be offered, since it then
    // comes first.
    if (rest.length || (isEnough && !isForced(input))) rest.push(input);
    else transaction.addInput(input);
  }
  // Must be counted before prepareTransaction adds more inputs. If some were passed over, a
  // failure may be due to the room and not to the funds, and the type of the error tells
  // createTyphonTransaction so.
  const hasRoomForAll = transaction.getInputs().length + rest.length === inputs.length;
  try {
    return transaction.prepareTransaction({ inputs: rest, changeAddress });
  } catch (error) {
    throw hasRoomForAll ? error : new MassTooLargeError(messageOf(error), { cause: error });
  }
}

function createTyphonTransaction(rawData: AdaRawData): Transaction {
  const sent = resolveSentToken(rawData, 'createTyphonTransaction');
  if (sent) return prepareInOrder(rawData, inputs => orderUtxosForTokenTransfer(inputs, sent));
  // Copies the list, because sort works in place and inputs would otherwise change for
  // prepareInOrder as well.
  const prepare = (order: typeof byTokens) => prepareInOrder(rawData, inputs => [...inputs].sort(order));
  let plain: Transaction | undefined;
  try {
    // The first attempt spends outputs with few tokens, which keeps the change small but can take
    // many inputs.
    plain = prepare(byTokens);
    // Rather than more outputs than cards take, one with tokens is spent. Nodes take some 440.
    if (plain.getInputs().length <= MOST_INPUTS_ON_CARD) return plain;
  } catch (error) {
    // Only a lack of room is worth another order. Other errors, such as missing funds, go straight
    // to the caller.
    if (!(error instanceof MassTooLargeError)) throw error;
  }
  try {
    // Rich outputs reach the sum with fewer inputs, even if more tokens have to come back. This
    // result is used without counting its inputs again.
    return prepare(byLovelace);
  } catch (error) {
    // The tokens in the change need more coins than are left.
    if (plain) return plain;
    throw error;
  }
}

/** Spends everything. Only tokens are returned. */
function createTyphonTransactionWithoutPrepareTransaction(rawData: AdaRawData): Transaction {
  // Sets no fee: planTyphonTransaction measures it afterwards. It also serves as the fallback when
  // funds are missing, so that there is still a fee to show.
  const { transaction, inputs, changeAddress } = createBaseTyphonTransaction(rawData);
  for (const input of inputs) transaction.addInput(input);
  const assets = computeChangeAssets(rawData.fee?.utxos ?? []);
  if (assets.length) {
    const amount = parseAdaToLovelace(calculateTokenChangeMinAda(assets, rawData.fromAddress));
    // The value is in hex with two digits per byte, so 5,000 bytes are 10,000 digits.
    if (genValue(amount, assets).length > 2 * MAINNET_MAX_VALUE_SIZE)
      throw new AdaMultipleChangeOutputsError(`${assets.length} tokens don't fit into one output`);
    transaction.addOutput({
      address: changeAddress,
      amount: number(amount),
      tokens: toTyphonTokens(assets),
    });
  }
  return transaction;
}

function buildTyphonTransaction(rawData: AdaRawData) {
  // Sending all applies to ADA itself. The maximum of a token is an ordinary transfer, whose ADA
  // change has to come back.
  const sendsAll =
    rawData.isMax && rawData.dataType === AdaDataType.transfer && !isAdaToken(rawData.coinType);
  if (!sendsAll) {
    try {
      return { transaction: createTyphonTransaction(rawData), hasPrepared: true, isEnough: true };
    } catch (error) {
      // Missing funds are reported by the balance checks, in texts for users.
      if (!messageOf(error).startsWith('Not enough')) throw error;
    }
  }
  const transaction = createTyphonTransactionWithoutPrepareTransaction(rawData);
  // Arriving here without sendsAll means that the funds were missing, and the plan then says that
  // they are not enough.
  return { transaction, hasPrepared: false, isEnough: !!sendsAll };
}

/** With a placeholder for the fee, because its own size counts. */
function measureFee(transaction: Transaction): string {
  // The placeholder stays in the transaction, so the size that planTyphonTransaction checks next
  // includes a fee of this width.
  transaction.setFee(number(FEE_CBOR_WIDTH_PLACEHOLDER));
  return text(transaction.calculateFee());
}

export function planTyphonTransaction(rawData: AdaRawData): AdaTxPlan {
  const { transaction, hasPrepared, isEnough } = buildTyphonTransaction(rawData);
  // A prepared transaction already has its fee from the library, and measuring it again would
  // overwrite that with the placeholder.
  const feeLovelace = hasPrepared ? text(transaction.getFee()) : measureFee(transaction);
  const size = transaction.calculateTxSize();
  if (size > MAINNET_MAX_TX_SIZE)
    throw new MassTooLargeError(`planTyphonTransaction >>> nodes take no transaction of ${size} bytes`);
  const selectedUtxos = mapDomainUtxosFromTyphonInputs(transaction.getInputs());
  // Leaves out the recipient. Transactions other than transfers have no output but the change.
  const changes = transaction.getOutputs().slice(rawData.dataType === AdaDataType.transfer ? 1 : 0);
  const [change] = changes;
  if (changes.length > 1)
    throw new AdaMultipleChangeOutputsError(
      `planTyphonTransaction >>> only one change output is supported, got ${changes.length}. The tokens that come back exceed maxValueSize.`,
    );
  if (!change) return { selectedUtxos, changeLovelace: '0', feeLovelace, isEnough };
  // The minimum is worked out anew from the finished output, with its real amount instead of a
  // placeholder. Nodes refuse an output below it.
  const [amount, minimum] = [change.amount, transaction.calculateMinUtxoAmountBabbage(change)];
  if (amount.lt(minimum))
    throw new AdaTxPlanMismatchError(
      `assertChangeOutputCoversMinUtxo >>> change output below its own minUTxO. amount=${text(amount)}, minUtxo=${text(minimum)}, tokens=${change.tokens.length}`,
    );
  return { selectedUtxos, changeLovelace: text(amount), feeLovelace, isEnough };
}

/**
 * Throws at the first field that is missing, naming it and the caller. The other fields of the fee
 * are not checked, although the result has the full type.
 */
export function requireAdaFeePlan(fee: Partial<AdaFee> | undefined, caller: string): AdaFee {
  const refuse = (field: string): never => {
    throw new Error(`${caller} >>> fee.${field} missing; estimateTxFee must run first.`);
  };
  if (!fee?.selectedUtxos) return refuse('selectedUtxos');
  if (!fee.amount) return refuse('amount');
  if (!fee.feeInfo) return refuse('feeInfo');
  if (fee.changeLovelace === undefined) return refuse('changeLovelace');
  return fee as AdaFee;
}

/**
 * Inputs, withdrawals and refunds must equal outputs, deposits and fee, to the lovelace:
 * 10,000,000 in matches 7,000,000 paid, 2,830,000 change and 170,000 fee. A fee of 0 is refused
 * even if the sums agree. Tokens are not part of this comparison.
 */
function assertValueConserved(transaction: Transaction, { dataType, isMax }: AdaRawData): void {
  const fee = transaction.getFee();
  const inflow = transaction.getInputAmount().ada.plus(transaction.getAdditionalInputAda());
  const outflow = transaction.getOutputAmount().ada.plus(transaction.getAdditionalOutputAda()).plus(fee);
  if (fee.gt(0) && inflow.eq(outflow)) return;
  throw new AdaTxPlanMismatchError(
    `assertValueConserved >>> plan does not balance. fee=${text(fee)}, inflow=${text(inflow)}, outflow=${text(outflow)}, diff=${text(inflow.minus(outflow))}, dataType=${dataType}, isMax=${isMax}`,
  );
}

/** Uses exactly the outputs, change and fee that the user has confirmed. */
export function buildSignableTyphonTransaction(rawData: AdaRawData): Transaction {
  const fee = requireAdaFeePlan(rawData.fee, 'buildSignableTyphonTransaction');
  const { selectedUtxos, changeLovelace } = fee;
  const { transaction, inputs, changeAddress } = createBaseTyphonTransaction(rawData, selectedUtxos);
  for (const input of inputs) transaction.addInput(input);
  // The plan stores no tokens for the change. They follow from the selected outputs, less what is
  // sent.
  const assets = computeChangeAssets(selectedUtxos, resolveSentToken(rawData, 'resolveSentToken'));
  if (assets.length || new BigNumber(changeLovelace).gt(0))
    transaction.addOutput({
      address: changeAddress,
      amount: number(changeLovelace),
      tokens: toTyphonTokens(assets),
    });
  // In ADA, unlike changeLovelace, hence the conversion. It is set after the outputs and before
  // the balance check, which reads it.
  transaction.setFee(number(parseAdaToLovelace(fee.amount)));
  assertValueConserved(transaction, rawData);
  return transaction;
}

/** The same transaction in the cards' format. All signing keys belong to one address. */
export function toSignable(rawData: AdaRawData, addressIndex: number): CardanoTransaction {
  const transaction = buildSignableTyphonTransaction(rawData);
  const [own, ...others] = transaction.getOutputs();
  const isTransfer = rawData.dataType === AdaDataType.transfer;
  // Relies on the order of the outputs: the change is second in a transfer and first in everything
  // else.
  const change = isTransfer ? others[0] : own;
  const units = ({ amount }: { amount: { toFixed(): string } }): Integer => text(amount);
  const toToken = (token: types.Token): Token => ({
    ...toTokenAmount(token),
    symbol: rawData.tokenInfo?.symbol,
    decimals: Number(rawData.tokenInfo?.decimals),
  });
  // A transfer sends at most one token, so the first is enough for the card. Parts that don't
  // apply are left out, as spreading false or undefined adds no field.
  return {
    addrIndexes: [addressIndex],
    inputs: transaction.getInputs().map(({ txId, index }) => ({ txId, index })),
    ...(isTransfer &&
      own && {
        output: { address: rawData.toAddress, amount: units(own), token: own.tokens.map(toToken)[0] },
      }),
    ...(change && {
      change: {
        address: rawData.fromAddress,
        amount: units(change),
        assets: change.tokens.map(toTokenAmount),
      },
    }),
    fee: units({ amount: transaction.getFee() }),
    ttl: transaction.getTTL() ?? 0,
    poolKeyHash: rawData.stakePoolId,
    withdrawAmount: parseAdaToLovelace(rawData.withdrawAmount || '0'),
  };
}
