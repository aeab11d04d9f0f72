import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import {
  FullScreenLayout,
  OverAllLayout,
  PanelLayout,
  TransparentModalLayout,
} from '@veltra/navigation/layouts'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'

const AccountClosure = createStack('AccountClosure', [
  ['AccountClosureReason', placeToCome('Close your account')],
  ['AccountClosureConfirmation', placeToCome('Close your account')],
])

/** A swipe back would lose answers, or lead to what is over. */
const NoSwipe: NativeStackNavigationOptions = { gestureEnabled: false }
const FromBelow: NativeStackNavigationOptions = { ...NoSwipe, animation: 'slide_from_bottom' }

/** The pages of a questionnaire are screens of their own, so that each is returned to, and another flow opens its own. */
const getPageId = ({ params }: { params?: object }) => {
  const { flowHash, screenIndex } = params as ParamsOf<'OnboardingKycFlow'>
  return `${flowHash}-${screenIndex}`
}

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  verification: [
    // Who the user is
    ['OnboardingPhoneNumber', placeToCome('Your phone number')],
    ['OnboardingName', placeToCome('Your name')],
    ['OnboardingDateOfBirth', placeToCome('Your date of birth')],
    ['OnboardingAddress', placeToCome('Your address')],
    ['OnboardingSSN', placeToCome('Your social security number')],
    ['OnboardingOccupation', placeToCome('Your occupation')],
    ['OnboardingExpressVerifying', placeToCome('Verifying'), NoSwipe],
    ['VerificationAbandonPanel', placeToCome('Leave the verification?'), PanelLayout],

    // What the exchange asks
    [
      'OnboardingKycStartQuestionnaire',
      placeToCome('Some questions'),
      ({ route }) => {
        const { stackAnimation } = route.params as ParamsOf<'OnboardingKycStartQuestionnaire'>
        return { ...FromBelow, ...(stackAnimation && { animation: stackAnimation }) }
      },
    ],
    ['OnboardingKycFlow', placeToCome('Questions'), { ...NoSwipe, getId: getPageId }],
    ['OnboardingKycFlowReview', placeToCome('Your answers'), NoSwipe],
    ['OnboardingKycConfirm', placeToCome('Confirm'), NoSwipe],
    ['OnboardingRiskWarning', placeToCome('Risks'), FromBelow],
    ['OnboardingLegalAgreements', placeToCome('Terms'), { ...TransparentModalLayout, ...NoSwipe }],
    ['OnboardingKycSubmitError', placeToCome('Not accepted'), NoSwipe],
    ['OnboardingKycSubmitProcessing', placeToCome('One moment'), NoSwipe],
    ['OnboardingKycSubmitSuccess', placeToCome('Thank you'), NoSwipe],
    ['OnboardingKycSubmitCategoryError', placeToCome('Not passed'), { orientation: 'portrait' }],
    ['OnboardingContactCE', placeToCome('Contact us'), NoSwipe],

    ['AccountClosure', AccountClosure],
  ],
  modal: [[Routes.VerificationDeeplinkingView, placeToCome('Verification'), OverAllLayout]],
  root: [
    // Opened by trading and by the menu of the account, too
    ['OnboardingKycInfoPanel', placeToCome('Wait a day'), PanelLayout],
    ['VerifyAsBusinessPanel', placeToCome('Verify as a business'), PanelLayout],
    [Routes.DepositAdditionalVerificationPanel, placeToCome('Verify to deposit'), PanelLayout],
    [Routes.WithdrawalAdditionalVerificationPanel, placeToCome('Verify to withdraw'), PanelLayout],
    [Routes.PlaidAdditionalVerificationPanel, placeToCome('Verify your bank'), PanelLayout],
    [Routes.SubmitCanadaClientCertification, placeToCome('Client certification'), FullScreenLayout],
    [Routes.CanadaClientCertificationDescriptionPanel, placeToCome('Client certification'), PanelLayout],
    [Routes.ConfirmCanadaClientCertificationPanel, placeToCome('Client certification'), PanelLayout],
    ['ExpressVerificationSuccess', placeToCome('Verified'), FullScreenLayout],
    ['ExpressVerificationFailed', placeToCome('Not verified'), FullScreenLayout],
  ],
}
