import type { ParamsOf, RouteName } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import type { DocumentType } from './documents/documentTypes'
import type { KycSubmissionCategory } from './kyc/flow'
import type { ProgressSection } from './frame/sections'

type Country = {
  /** The address is being changed; otherwise an account is being opened. Who chooses for the screen hands it back. */
  editing?: boolean
  /** Just chosen, two letters. */
  newCountryCode?: string
}

/** A questionnaire by its name. */
type Flow = { flowName: string }
/** One version of it. */
type FlowVersion = Flow & { flowHash: string }

type Document = { documentType: DocumentType; documentSubType: number }

export interface DropdownOption {
  readonly id: string
  readonly value: string
  readonly label: string
  /** The screen that gets the choice, as a parameter. */
  readonly onSelectOption: { readonly route: RouteName; readonly routeOptions?: object }
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    // From a stranger to an account
    [Routes.OnboardingSignUp]: { screen: RouteName; params?: object } | undefined
    OnboardingEmail: { noClose?: boolean } | undefined
    /** The parameter stands for another try with an account that the exchange has refused. */
    OnboardingUsername: { newUsername?: boolean } | undefined
    OnboardingPassword: { newPassword?: boolean } | undefined
    OnboardingNotificationOptIn: undefined
    OnboardingCountry: Country | undefined
    /** The region by its id. */
    OnboardingRegion: { editing?: boolean; newRegionId?: string } | undefined
    /** The key comes by e-mail. */
    OnboardingVerifyEmail: { key?: string } | undefined
    OnboardingAccountActivationTipsPanel: undefined
    OnboardingAccountActivated: { goBackTo?: RouteName } | undefined
    [Routes.AccountActivatedAbandonPanel]: { goBackTo?: RouteName } | undefined
    CreateAccountAbandonPanel: undefined
    VerifyAsBusinessPanel: undefined

    // Who the user is
    [Routes.Onboarding]: { screen: RouteName; params?: object } | undefined
    OnboardingPhoneNumber: Pick<Country, 'newCountryCode'> | undefined
    OnboardingName: undefined
    OnboardingDateOfBirth: undefined
    OnboardingAddress: undefined
    OnboardingSSN: { requiresOccupation: boolean }
    OnboardingOccupation: undefined
    OnboardingExpressVerifying: undefined
    VerificationAbandonPanel: { intlPrefix: string; section: ProgressSection }
    ExpressVerificationSuccess: undefined
    ExpressVerificationFailed: undefined

    // What the exchange asks
    OnboardingKycStartQuestionnaire: Flow & { stackAnimation?: 'default' }
    OnboardingKycFlow: FlowVersion & { screenIndex: number; editAnswerMode: boolean }
    OnboardingKycFlowReview: FlowVersion
    OnboardingKycConfirm: FlowVersion
    OnboardingRiskWarning: Flow
    OnboardingLegalAgreements: FlowVersion
    OnboardingKycSubmitError: Flow
    OnboardingKycSubmitProcessing: undefined
    OnboardingKycSubmitSuccess:
      { verificationStatus?: 'COMPLETE' | 'PENDING_VERIFICATION'; flowName?: string } | undefined
    OnboardingKycSubmitCategoryError: Flow & {
      kycSubmissionCategories: readonly KycSubmissionCategory[]
      /** Absent as long as the exchange sets no limit. */
      remainingAttemptCount?: number
    }
    OnboardingContactCE: Flow
    OnboardingKycInfoPanel: undefined

    // The documents that prove it
    OnboardingSelectIdType: undefined
    OnboardingSelectProofOfResidenceType: undefined
    OnboardingFacePhoto: undefined
    /** The picture is there when it was chosen among those on the device. */
    OnboardingUploadDocument: Document & { galleryPhotoUri?: string }
    OnboardingIDPictureRequirementsPanel: Document
    OnboardingProofOfResidencePictureRequirementsPanel: Document
    OnboardingPhotoFaceRequirementsPanel: undefined
    OnboardingConfirmFileUploadPanel: {
      documentTypeKey: DocumentType
      documentSubTypeKey: number
      fileName: string
      fileUri: string
    }

    // The end of an account
    AccountClosure: { screen: RouteName; params?: object } | undefined
    AccountClosureReason: undefined
    AccountClosureConfirmation: { reasons: readonly { readonly label: string; readonly tag: string }[] }

    // Elsewhere
    [Routes.DropdownOptionsPanel]: {
      title: string
      options: readonly DropdownOption[]
      searchable?: boolean
    }
    [Routes.DepositAdditionalVerificationPanel]: { assetId: string }
    [Routes.WithdrawalAdditionalVerificationPanel]: { isFiat: boolean; isOffChain?: boolean } | undefined
  }
}

/** A screen with what it takes, for who finds out what comes next. */
export type NextScreen = {
  [Name in RouteName]: { readonly screen: Name; readonly params: ParamsOf<Name> }
}[RouteName]
