/*
 * Writes the favourite pairs as JSON to the storage of the home-screen widgets and has them
 * reload. Each updateSharedStorage action queues one write, and the list is read from the state
 * when its turn comes. No action goes back to the store.
 */
import { concatMap, ignoreElements } from 'rxjs'
import { createSelector } from 'reselect'
import { recordError } from '@veltra/app-shared/recordError'
import { ofType, type Effect } from '@veltra/framework/effects'
import { device } from '@veltra/platform/device'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import { isAndroid } from '@veltra/platform/os'
import { writeWidgetValue } from '@veltra/platform/widgets'
import { BaseAndQuoteParser } from '../assets/identifiers'
import { updateSharedStorage } from './actions'
import { bookmarkedSpotMarginSelector } from './selectors'

const GROUP = 'group.com.veltrazim'
const KEY = 'bookmarkedAssetPairs'
const FIRST_IOS_WITH_WIDGETS = 14

/** The favourite pairs in the words of the home-screen widgets: "xbt/usd". */
export const widgetsBookmarkedAssetPairsSelector = createSelector(
  [bookmarkedSpotMarginSelector, BaseAndQuoteParser],
  (assetPairIds, parse) =>
    assetPairIds.flatMap(id => {
      // An id without a known base or quote is left out.
      const { base, quote } = parse(id)
      return base && quote ? [`${base}/${quote}`.toLowerCase()] : []
    }),
)

const setSharedStorage = async (assetPairs: readonly string[]) => {
  // "13.7" is read as 13 and stops here; Android skips the version test.
  if (!isAndroid && parseInt(device.systemVersion, 10) < FIRST_IOS_WITH_WIDGETS) return
  try {
    // The write must finish first, or the widgets could reload the old list.
    await writeWidgetValue(GROUP, KEY, JSON.stringify(assetPairs))
    await nativeUtils.reloadAllWidgets()
  } catch (error) {
    // Caught here because a rejected promise would end the stream, and later changes would no
    // longer reach the widgets.
    recordError(error)
  }
}

/** One list after the other, so that the newest is the one that stays. */
const shareFavorites$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(updateSharedStorage),
    concatMap(() => setSharedStorage(widgetsBookmarkedAssetPairsSelector(state$.value))),
    ignoreElements(),
  )

export const widgetEffects: readonly Effect[] = [shareFavorites$]
