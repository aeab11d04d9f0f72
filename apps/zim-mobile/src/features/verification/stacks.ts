import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { createStack, type StackScreen } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import {
  FullScreenLayout,
  OverAllLayout,
  PanelLayout,
  StepsLayout,
  TransparentModalLayout,
} from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { isAndroid } from '@veltra/platform/os'

const loadClosure = () => import('./closure/views')
const AccountClosure = createStack(
  'AccountClosure',
  [
    ['AccountClosureReason', lazyScreen(() => loadClosure().then(m => m.AccountClosureReasonView))],
    [
      'AccountClosureConfirmation',
      lazyScreen(() => loadClosure().then(m => m.AccountClosureConfirmationView)),
    ],
  ],
  StepsLayout,
)

/** They follow each other so closely that one load brings them all. */
const loadPersonalData = () => import('./personalData/views')
const loadOutcome = () => import('./outcome/views')
const loadCertification = () => import('./certification/views')
const loadAdditionalVerification = () => import('./panels/additionalVerification')
const loadQuestionnaire = () => import('./questionnaire/views')

/** A swipe back would lose answers, or lead to what is over. */
const NoSwipe: NativeStackNavigationOptions = { gestureEnabled: false }
const FromBelow: NativeStackNavigationOptions = { ...NoSwipe, animation: 'slide_from_bottom' }

/**
 * The pages of a questionnaire are screens of their own, so that each is returned to, and another flow opens its own. A page
 * that changes one answer lies above the review, to which its back button leads.
 */
const getPageId = ({ params }: { params?: object }) => {
  const { flowHash, screenIndex, editAnswerMode } = params as ParamsOf<'OnboardingKycFlow'>
  return `${flowHash}-${screenIndex}-${editAnswerMode}`
}

/** Who has just opened an account is asked in the stack of the sign-up. */
const VerifyAsBusiness: StackScreen = [
  'VerifyAsBusinessPanel',
  lazyScreen(() => import('./panels/VerifyAsBusinessPanel').then(m => m.VerifyAsBusinessPanel)),
  PanelLayout,
]

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  signUp: [VerifyAsBusiness],
  verification: [
    VerifyAsBusiness,
    // Who the user is
    ['OnboardingPhoneNumber', lazyScreen(() => loadPersonalData().then(m => m.OnboardingPhoneNumberView))],
    ['OnboardingName', lazyScreen(() => loadPersonalData().then(m => m.OnboardingNameView))],
    ['OnboardingDateOfBirth', lazyScreen(() => loadPersonalData().then(m => m.OnboardingDateOfBirthView))],
    ['OnboardingAddress', lazyScreen(() => loadPersonalData().then(m => m.OnboardingAddressView))],
    ['OnboardingSSN', lazyScreen(() => loadPersonalData().then(m => m.OnboardingSSNView))],
    ['OnboardingOccupation', lazyScreen(() => loadPersonalData().then(m => m.OnboardingOccupationView))],
    [
      'OnboardingExpressVerifying',
      lazyScreen(() => loadOutcome().then(m => m.OnboardingExpressVerifyingView)),
      NoSwipe,
    ],
    [
      'VerificationAbandonPanel',
      lazyScreen(() => import('./screens/VerificationAbandonPanel').then(m => m.VerificationAbandonPanel)),
      PanelLayout,
    ],

    // What the exchange asks
    [
      'OnboardingKycStartQuestionnaire',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingStartQuestionnaireView)),
      ({ route }) => {
        const { stackAnimation } = route.params as ParamsOf<'OnboardingKycStartQuestionnaire'>
        return { ...FromBelow, ...(stackAnimation && { animation: stackAnimation }) }
      },
    ],
    [
      'OnboardingKycFlow',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycFlowView)),
      { ...NoSwipe, getId: getPageId },
    ],
    [
      'OnboardingKycFlowReview',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKYCFlowReviewView)),
      NoSwipe,
    ],
    [
      'OnboardingKycConfirm',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycConfirmView)),
      NoSwipe,
    ],
    [
      'OnboardingRiskWarning',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingRiskWarningView)),
      FromBelow,
    ],
    [
      'OnboardingLegalAgreements',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingLegalAgreementsView)),
      { ...TransparentModalLayout, ...NoSwipe, animation: isAndroid ? 'fade' : 'default' },
    ],
    [
      'OnboardingKycSubmitError',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycSubmitErrorView)),
      NoSwipe,
    ],
    [
      'OnboardingKycSubmitProcessing',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycSubmitProcessingView)),
      NoSwipe,
    ],
    [
      'OnboardingKycSubmitSuccess',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycSubmitSuccessView)),
      NoSwipe,
    ],
    [
      'OnboardingKycSubmitCategoryError',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingKycSubmitCategoryErrorView)),
      { orientation: 'portrait' },
    ],
    [
      'OnboardingContactCE',
      lazyScreen(() => loadQuestionnaire().then(m => m.OnboardingContactCEView)),
      NoSwipe,
    ],

    ['AccountClosure', AccountClosure],
  ],
  root: [
    [
      Routes.VerificationDeeplinkingView,
      lazyScreen(() => import('./deeplink/VerificationDeeplinkView').then(m => m.VerificationDeeplinkView)),
      OverAllLayout,
    ],
    // Opened by trading and by the menu of the account, too
    [
      'OnboardingKycInfoPanel',
      lazyScreen(() => import('./screens/KycInfoFloatingPanel').then(m => m.KycInfoFloatingPanel)),
      PanelLayout,
    ],
    [
      Routes.DepositAdditionalVerificationPanel,
      lazyScreen(() => loadAdditionalVerification().then(m => m.DepositAdditionalVerificationPanel)),
      PanelLayout,
    ],
    [
      Routes.WithdrawalAdditionalVerificationPanel,
      lazyScreen(() => loadAdditionalVerification().then(m => m.WithdrawalAdditionalVerificationPanel)),
      PanelLayout,
    ],
    [
      Routes.StakingAdditionalVerificationPanel,
      lazyScreen(() => loadAdditionalVerification().then(m => m.StakingAdditionalVerificationPanel)),
      PanelLayout,
    ],
    [
      Routes.PlaidAdditionalVerificationPanel,
      lazyScreen(() => loadAdditionalVerification().then(m => m.PlaidAdditionalVerificationPanel)),
      PanelLayout,
    ],
    [
      Routes.SubmitCanadaClientCertification,
      lazyScreen(() => loadCertification().then(m => m.SubmitCanadaClientCertification)),
      FullScreenLayout,
    ],
    [
      Routes.CanadaClientCertificationDescriptionPanel,
      lazyScreen(() => loadCertification().then(m => m.CanadaClientCertificationDescriptionPanel)),
      PanelLayout,
    ],
    [
      Routes.ConfirmCanadaClientCertificationPanel,
      lazyScreen(() => loadCertification().then(m => m.ConfirmCanadaClientCertificationPanel)),
      PanelLayout,
    ],
    [
      'ExpressVerificationSuccess',
      lazyScreen(() => loadOutcome().then(m => m.ExpressVerificationSuccess)),
      FullScreenLayout,
    ],
    [
      'ExpressVerificationFailed',
      lazyScreen(() => loadOutcome().then(m => m.ExpressVerificationFailed)),
      FullScreenLayout,
    ],
  ],
}
