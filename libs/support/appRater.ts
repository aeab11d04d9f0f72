/*
 * Decides whether to ask the user for a rating, from the state and a time passed in by the caller.
 * The app must be ready, signed in and not behind a passcode or biometrics screen, with enough
 * orders placed, and no earlier answer or postponement may still hold.
 */
import { compare, validate } from 'compare-versions'
import { isAppReadySelector } from '@veltra/app-shared/appShared'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { buildConfig } from '@veltra/framework/buildConfig'
import type { RootState } from '@veltra/framework/state'
import { device } from '@veltra/platform/device'
import { showBiometricsRetryScreenSelector, showPasscodeScreenSelector } from '@veltra/authentication/zimAuth'
import type { AppRaterMoment } from '@veltra/app-shared/appState/appReducer'
import { ordersCount } from '@veltra/app-shared/appState/selectors'

const DAY_IN_MS = 86_400_000
const ORDERS_BEFORE_ASKING = 2

/** A version that cannot be read tells nothing against asking. */
const isNewRelease = (since: string) => {
  if (!validate(since)) return true
  // Patch releases don't count. From 2.4.7 the bound is 2.5.0, so 2.4.9 is not new but 2.5.0 is. A
  // bare '2' has no minor, which then reads as 0 and gives 2.1.0.
  const [major, minor] = since.split('.').map(Number)
  return compare(device.version, `${major}.${(minor ?? 0) + 1}.0`, '>=')
}

/**
 * A moment without date or version holds nothing back. Otherwise both the days must have passed
 * and a new release be running; the last day is included, so a pause of 30 days still holds at
 * exactly 30.
 */
const lasts = ({ date, appVersion }: AppRaterMoment, days: number, now: number) =>
  date !== null && appVersion !== null && (now - date <= days * DAY_IN_MS || !isNewRelease(appVersion))

/** Who answered is asked again after half a year, who postponed after a month, and only in a new release. */
const isPaused = ({ app: { reshowAppRater, pausedShowingAppRater } }: RootState, now: number) =>
  lasts(reshowAppRater, 180, now) || lasts(pausedShowingAppRater, 30, now)

export const shouldShowAppRaterDialog = (state: RootState, now: number) =>
  isAppReadySelector(state) &&
  !state.app.appRaterWasDismissed &&
  !showPasscodeScreenSelector(state) &&
  !showBiometricsRetryScreenSelector(state) &&
  authenticatedSelector(state) &&
  !buildConfig.E2E_MODE &&
  ordersCount(state) >= ORDERS_BEFORE_ASKING &&
  !isPaused(state, now)
