/*
 * Holds the app's own state: run counter, rating prompts, notices already seen, expanded sections
 * and progress through the first sign-in. Actions are reduced into a copy of the state, and
 * persistReducer stores the whitelisted fields. The rest, such as the route, the splash screen and
 * the system status, belongs to a single run and begins again from INITIAL_STATE. Signing out
 * resets the sign-in flow but leaves display preferences and the start count alone.
 */
import { appReady } from '../appShared'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { device } from '@veltra/platform/device'
import { signOut } from '@veltra/framework/signOut'
import { persistReducer } from '@veltra/framework/persist'
import * as actions from './actions'

/**
 * Both fields are null until the event first happens; afterwards date holds milliseconds since the
 * epoch.
 */
export interface AppRaterMoment {
  readonly date: number | null
  readonly appVersion: string | null
}

/**
 * Sections by screen context, where true means expanded. Of these, only devMode starts closed.
 */
const INITIAL_SECTIONS: Readonly<Record<string, Readonly<Record<string, boolean>>>> = {
  account: { tradeVolume: true, help: true, orderCreation: true, settings: true, devMode: false },
  marketDetail: { balances: true, orderBookRecentTrades: true, ordersPositions: true },
}

const NEVER: AppRaterMoment = { date: null, appVersion: null }

export interface AppState {
  /** The exchange's own word, such as "online" or "maintenance". */
  readonly systemStatus: string | null
  /**
   * Guards the counter. It is not stored, so it is false again in the next run, while
   * appStartCount carries on.
   */
  readonly appStarted: boolean
  /** Runs that became ready. */
  readonly appStartCount: number
  readonly pausedShowingAppRater: AppRaterMoment
  readonly reshowAppRater: AppRaterMoment
  readonly appRaterWasDismissed: boolean
  /**
   * Null until the first route is reported.
   */
  readonly currentRouteName: string | null
  readonly visibleSections: typeof INITIAL_SECTIONS
  readonly websocketV2FrontendError: string | null
  readonly showSetUpFundingTfa: boolean
  readonly didSeeWhatIsStaking: boolean
  /**
   * Not stored, so a restart returns to the first step.
   */
  readonly firstTimeSignInFlow: actions.FirstTimeSignInStep
  readonly hasSeenInAppSupportWelcomeScreen: boolean
  /**
   * Stored, so favourites that were filled once still count as filled in later runs.
   */
  readonly isInitialAssetPairsSet: boolean
  readonly hidePortfolioBalances: boolean
  readonly isSplashHidden: boolean
  /**
   * Not stored: the question is open again in each run.
   */
  readonly wasCreatePasscodeScreenShown: boolean
  readonly showStakeRestrictedBanner: boolean
  /**
   * Absent unless a flow has named its origin; signOut removes it.
   */
  readonly verificationFlowOrigin?: actions.VerificationFlowOrigin
}

/**
 * Also the source for signOut, which takes its first step from here. The freeze is shallow: it
 * covers these fields but not the objects inside visibleSections.
 */
export const INITIAL_STATE: AppState = Object.freeze({
  systemStatus: null,
  appStarted: false,
  appStartCount: 0,
  pausedShowingAppRater: NEVER,
  reshowAppRater: NEVER,
  appRaterWasDismissed: false,
  currentRouteName: null,
  visibleSections: INITIAL_SECTIONS,
  websocketV2FrontendError: null,
  showSetUpFundingTfa: true,
  didSeeWhatIsStaking: false,
  firstTimeSignInFlow: 'kycLegal',
  hasSeenInAppSupportWelcomeScreen: false,
  isInitialAssetPairsSet: false,
  hidePortfolioBalances: false,
  isSplashHidden: false,
  wasCreatePasscodeScreenShown: false,
  showStakeRestrictedBanner: true,
})

/**
 * The selectors read this slice as state.app, so the reducer has to be mounted under that name,
 * which differs from its storage key.
 */
declare module '@veltra/framework/state' {
  interface RootState {
    app: AppState
  }
}

/**
 * Names the stored record; with another text the start count and the dismissed notices of earlier
 * runs would not be found.
 */
export const APP_REDUCER_KEY = 'AppReducer'

/**
 * Evaluated while the action is reduced, so the rating actions need no arguments.
 */
const thisMoment = (): AppRaterMoment => ({ date: Date.now(), appVersion: device.version })

/**
 * A repeated appReady returns the same state object: a stored count of 4 becomes 5 at the first
 * one and stays 5 in that run. For setSectionExpanded both levels are copied, so closing "help" in
 * "account" keeps its sibling sections and leaves marketDetail the same object. A context not seen
 * before starts as an object with just that section.
 */
const reducer = createReducer<AppState>(INITIAL_STATE, on => [
  on(appReady, state =>
    state.appStarted ? state : { ...state, appStarted: true, appStartCount: state.appStartCount + 1 },
  ),
  on(actions.dismissAppRater, state => ({ ...state, appRaterWasDismissed: true })),
  on(actions.pauseShowingAppRater, state => ({ ...state, pausedShowingAppRater: thisMoment() })),
  on(actions.reshowAppRater, state => ({ ...state, reshowAppRater: thisMoment() })),
  on(actions.setCurrentRouteName, (state, { payload }) => ({ ...state, currentRouteName: payload.name })),
  on(actions.setSystemStatus, (state, { payload }) => ({ ...state, systemStatus: payload.status })),
  on(actions.setIsSplashHidden, storePayload),
  on(actions.setShowSetUpFundingTfa, state => ({ ...state, showSetUpFundingTfa: false })),
  on(actions.setDidSeeWhatIsStaking, state => ({ ...state, didSeeWhatIsStaking: true })),
  on(actions.setIsInitialAssetPairsSet, storePayload),
  on(actions.setAssetPairsBookmark, state => ({ ...state, isInitialAssetPairsSet: true })),
  on(actions.setHasSeenInAppSupportWelcomeScreen, state => ({
    ...state,
    hasSeenInAppSupportWelcomeScreen: true,
  })),
  on(actions.setHidePortfolioBalances, storePayload),
  on(actions.updateFirstTimeSignInFlow, storePayload),
  // The next user is asked from the first question on.
  on(signOut, state => ({
    ...state,
    firstTimeSignInFlow: INITIAL_STATE.firstTimeSignInFlow,
    verificationFlowOrigin: undefined,
  })),
  on(actions.setWasCreatePasscodeScreenShown, storePayload),
  on(actions.setShowStakeRestrictedBanner, storePayload),
  on(actions.setVerificationFlowOrigin, storePayload),
  on(actions.setWebSocketV2FrontendError, (state, { error }) => ({
    ...state,
    websocketV2FrontendError: error,
  })),
  on(actions.setSectionExpanded, (state, { payload: { context, section, expanded } }) => ({
    ...state,
    visibleSections: {
      ...state.visibleSections,
      [context]: { ...state.visibleSections[context], [section]: expanded },
    },
  })),
])

/**
 * A new field of AppState lasts for one run unless it is added to this whitelist. The origin and
 * step of the sign-in flow are left out.
 */
export const AppReducer = persistReducer<AppState>(
  {
    key: APP_REDUCER_KEY,
    whitelist: [
      'visibleSections',
      'pausedShowingAppRater',
      'reshowAppRater',
      'appStartCount',
      'showSetUpFundingTfa',
      'didSeeWhatIsStaking',
      'appRaterWasDismissed',
      'hasSeenInAppSupportWelcomeScreen',
      'isInitialAssetPairsSet',
      'hidePortfolioBalances',
      'showStakeRestrictedBanner',
    ],
  },
  reducer,
)
