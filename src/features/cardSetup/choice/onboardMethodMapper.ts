/*
 * Translates the chosen way to create or recover a wallet into the onboarding method for the
 * store. Two lookup tables feed one factory that builds both functions.
 */
import { CreationMethod, OnboardMethod, RecoveryMethod } from '@/state/setup';

/**
 * The keys are typed as plain strings, so the compiler doesn't notice a missing member; it shows
 * up when `mapper` throws.
 */
const fromCreation: Readonly<Record<string, OnboardMethod>> = {
  [CreationMethod.AppGenerateSeed]: OnboardMethod.AppGenerateSeed,
  [CreationMethod.CardGenerateSeed]: OnboardMethod.CardGenerateSeed,
};
const fromRecovery: Readonly<Record<string, OnboardMethod>> = {
  [RecoveryMethod.WithMnemonic]: OnboardMethod.RecoverWithMnemonic,
  [RecoveryMethod.WithPassword]: OnboardMethod.RecoverWithPassword,
  [RecoveryMethod.WithSecureRecovery]: OnboardMethod.RecoverWithSecureRecovery,
};

const mapper = (name: string, methods: Readonly<Record<string, OnboardMethod>>) => (method: string) => {
  const onboardMethod = methods[method];
  if (!onboardMethod) throw new Error(`OnboardMethodMapper.${name} >>> unknown method: ${method}`);
  return onboardMethod;
};

export const OnboardMethodMapper = {
  fromCreationMetohd: mapper('fromCreationMetohd', fromCreation),
  fromRecoveryMethod: mapper('fromRecoveryMethod', fromRecovery),
};
