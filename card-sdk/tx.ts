export * as command from './tx/command';
export * as flow from './tx/flow';
export { SignatureType } from './tx/signatureForms';
export * as util from './tx/util';
