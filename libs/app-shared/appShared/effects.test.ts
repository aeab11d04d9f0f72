/*
 * Checks how the shared effects react to the browser: connection news is held back while the page
 * is hidden, and a theme stored by another tab is applied to the document.
 */
import { expect, it, vi } from 'vitest'
import { startStore } from '@veltra/testing/startStore'
import { connectionStatusChanged } from './actions'
import { appSharedEffects } from './effects'
import { APP_SHARED_REDUCER_KEY } from './reducer'

const setVisibility = (state: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
  document.dispatchEvent(new Event('visibilitychange'))
}
const setOnline = (isOnline: boolean) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline)
  window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'))
}

it('wakes nothing up when the network changes in the background, and tells who returns how it stands', () => {
  const { dispatched } = startStore(appSharedEffects)
  // `splice(0)` empties the list, so each call tells only what came since the last one.
  const news = () =>
    dispatched.splice(0).flatMap(action => (action.type === connectionStatusChanged.type ? [action] : []))
  expect(news()).toEqual([connectionStatusChanged('CONNECTED')])
  setVisibility('hidden')
  setOnline(false)
  setOnline(true)
  setVisibility('visible')
  // Offline and online again while hidden leaves the status as last told, so the return brings no
  // action.
  expect(news()).toEqual([])
  setVisibility('hidden')
  setOnline(false)
  setVisibility('visible')
  // This time the status differs on return, and is told once.
  expect(news()).toEqual([connectionStatusChanged('OFFLINE')])
})

it('draws the controls of the browser in a theme that was chosen in another tab', () => {
  const { store } = startStore(appSharedEffects)
  // Values arrive as stored, in JSON, hence the inner quotes.
  const news = { selectedTheme: { before: undefined, now: '"dark"' } }
  store.dispatch({ type: 'persist/STORED_ELSEWHERE', payload: { key: APP_SHARED_REDUCER_KEY, news } })
  expect(document.documentElement.style.colorScheme).toBe('dark')
})
