import { setOnboardingConfig, type OnboardingConfiguration } from '@veltra/onboarding/configuration'

/** Sets the onboarding up for this app. */
export const initOnboardingConfig = (overrides: Partial<OnboardingConfiguration> = {}) =>
  setOnboardingConfig({ expressVerificationEnabled: false, ...overrides })
