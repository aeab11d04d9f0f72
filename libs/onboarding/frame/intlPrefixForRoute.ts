/** Under which key the texts of a screen lie: "OnboardingPhoneNumber" has "ONBOARDING.PHONE_NUMBER". */
export const intlPrefixForRoute = (route: string) => {
  const words = route.replace(/^Onboarding/, '').replace(/([a-z])(?=[A-Z])/g, '$1_')
  return `ONBOARDING.${words.toUpperCase()}`
}
