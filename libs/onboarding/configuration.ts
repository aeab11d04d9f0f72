/** What differs between the apps that this package serves. */
export interface OnboardingConfiguration {
  expressVerificationEnabled: boolean
}

/** Read whenever a screen draws or an action runs, so a change holds from then on. */
export const config: OnboardingConfiguration = { expressVerificationEnabled: false }

export const setOnboardingConfig = (changes: Partial<OnboardingConfiguration>) =>
  void Object.assign(config, changes)
