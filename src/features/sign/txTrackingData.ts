import type { ServiceAction } from '@/chains/wallet/stakeAction';
import { lowerCased } from '@/utils/names';

/** The feature that a transaction comes from, as named in tracking. */
export const ServiceType = {
  Send: 'send',
  Receive: 'receive',
  TxAccelerate: 'tx_accelerate',
  WalletConnect: 'wallet_connect',
  CryptoExchange: 'crypto_exchange',
  CryptoPurchase: 'crypto_purchase',
  SendNft: 'send_nft',
  Earn: 'earn',
  Bridge: 'bridge',
  Tronify: 'tronify',
  SignMessage: 'sign_message',
  Web3View: 'web3_view',
  PerpetualContract: 'perpetual_contract',
  WOOFi: 'woofi',
  MetaMask: 'metamask',
  Rabby: 'rabby',
  Doppler: 'doppler',
} as const;
export type ServiceType = (typeof ServiceType)[keyof typeof ServiceType];

export const TxMethod = lowerCased(['APPROVE']);
export type TxMethod = (typeof TxMethod)[keyof typeof TxMethod];

export interface RentEnergyProps {
  payFeeSymbol?: string;
  energyRental?: boolean;
  energyRentalAmount?: string;
  energyRentalBuyTrxAmount?: string;
}

/** The origin of a request. Every tracking event of its signing includes it. */
export interface TxTrackingData {
  serviceType: ServiceType;
  action?: ServiceAction;
  dappName?: string;
  url?: string;
  txMethod?: TxMethod;
  /** How the user entered the recipient. */
  toAddressSource?: string;
  rentEnergyProps?: RentEnergyProps;
}
