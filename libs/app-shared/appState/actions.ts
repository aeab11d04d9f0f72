/*
 * Defines the actions that the app slice and its listeners respond to. Some are bare signals, and
 * the others wrap their arguments in a payload. Where appReducer.ts handles an action with
 * storePayload, the payload's key is spelled like the field of AppState, so renaming one means
 * renaming the other. The type strings don't always follow the creators' names, so search for
 * both.
 */
import { createAction } from '@veltra/framework/createAction'

/**
 * A new or signed-out user begins at "kycLegal".
 */
export type FirstTimeSignInStep =
  'kycLegal' | 'kycQuestionnaire' | 'pushNotifications' | 'fundingSplash' | 'end'
export type VerificationFlowOrigin = 'funding' | 'ftue'

export const dismissAppRater = createAction('APP/DISMISS_APP_RATER')
/**
 * Carries no time; the reducer notes the moment and the app version itself.
 */
export const pauseShowingAppRater = createAction('APP/PAUSE_SHOWING_APP_RATER')
export const reshowAppRater = createAction('APP/RESHOW_APP_RATER')
/** Lets the user rate the app, in the store if not here. */
export const rateApp = createAction('APP/RATE_APP')
export const setCurrentRouteName = createAction('APP/SET_CURRENT_ROUTE_NAME', (name: string) => ({ name }))
/**
 * The payload says "status" while the state says systemStatus, so the reducer copies it by hand.
 */
export const setSystemStatus = createAction('APP/SET_SYSTEM_STATUS', (status: string) => ({ status }))
export const setIsSplashHidden = createAction('APP/SET_IS_SPLASH_HIDDEN', (isSplashHidden: boolean) => ({
  isSplashHidden,
}))
/**
 * Takes no value and works one way: the reducer sets showSetUpFundingTfa to false.
 */
export const setShowSetUpFundingTfa = createAction('APP/SET_SHOW_SET_UP_FUNDING_TFA')
export const setDidSeeWhatIsStaking = createAction('APP/SET_DID_SEE_WHAT_IS_STAKING')
/**
 * setAssetPairsBookmark also sets this flag to true, so filling the favourites needs no second
 * action.
 */
export const setIsInitialAssetPairsSet = createAction(
  'APP/SET_IS_INITIAL_ASSET_PAIRS_SET',
  (isInitialAssetPairsSet: boolean) => ({ isInitialAssetPairsSet }),
)
/**
 * The context is the outer key of visibleSections and the section the inner one, as in ("account",
 * "help", false).
 */
export const setSectionExpanded = createAction(
  'APP/SET_SECTION_EXPANDED',
  (context: string, section: string, expanded: boolean) => ({ context, section, expanded }),
)
export const setHasSeenInAppSupportWelcomeScreen = createAction(
  'APP/SET_HAS_SEEN_IN_APP_SUPPORT_WELCOME_SCREEN',
)
export const setHidePortfolioBalances = createAction(
  'APP/SET_HIDE_PORTFOLIO_BALANCES',
  (hidePortfolioBalances: boolean) => ({ hidePortfolioBalances }),
)
export const updateFirstTimeSignInFlow = createAction(
  'APP/SET_FIRST_TIME_SIGN_IN_FLOW',
  (firstTimeSignInFlow: FirstTimeSignInStep) => ({ firstTimeSignInFlow }),
)
/**
 * Called without an argument it clears the origin, as signing out does too.
 */
export const setVerificationFlowOrigin = createAction(
  'APP/SET_VERIFICATION_FLOW_ORIGIN',
  (verificationFlowOrigin?: VerificationFlowOrigin) => ({ verificationFlowOrigin }),
)
export const saveRegulatoryItemAcknowledgement = createAction(
  'APP/SAVE_REGULATORY_ITEM_ACKNOWLEDGEMENT',
  (regulatoryItemKey: string) => ({ regulatoryItemKey }),
)
/**
 * Here the error sits beside the type, not in a payload, and null clears it. The type is also
 * attached to the function, as reducers match creators by it; both strings must stay equal.
 */
export const setWebSocketV2FrontendError = Object.assign(
  (error: string | null) => ({ type: 'APP/WEB_SOCKET_V2_FRONTEND_ERROR', error }),
  { type: 'APP/WEB_SOCKET_V2_FRONTEND_ERROR' },
)

/** Replaces the favourites. */
export const setAssetPairsBookmark = createAction(
  'ASSETS_COLLECTION/SET_ASSET_PAIRS_BOOKMARK',
  ({ spot, futures }: { spot: readonly string[]; futures: readonly string[] }) => ({ spot, futures }),
)
/** The question for a passcode is settled for this run of the app: answered, skipped or not asked. */
export const setWasCreatePasscodeScreenShown = createAction(
  'APP/SET_CREATE_PASSCODE_SCREEN_VISIBLE',
  (wasCreatePasscodeScreenShown: boolean) => ({ wasCreatePasscodeScreenShown }),
)

export const setShowStakeRestrictedBanner = createAction(
  'APP/SHOW_STAKE_RESTRICTED_BANNER',
  (showStakeRestrictedBanner: boolean) => ({ showStakeRestrictedBanner }),
)
