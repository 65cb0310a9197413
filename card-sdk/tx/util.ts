export { addressIndexToKeyId } from './keyId';
export { decryptSignatureFromSE, formatSignature } from './signatureForms';
