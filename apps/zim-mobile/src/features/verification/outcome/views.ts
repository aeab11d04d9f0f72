export { ExpressVerificationFailed, ExpressVerificationSuccess } from './expressOutcomes'
export { OnboardingExpressVerifyingView } from './OnboardingExpressVerifyingView'
