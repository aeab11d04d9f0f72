/*
 * Plays the system's tracking prompt with a dialog and stores the answer, so that later requests
 * return it without asking.
 */
import { showDialog } from './dialogs'
import { openSyncStore } from './storage'
import type { TrackingPermission } from './trackingPermission'

const ANSWER_KEY = 'tracking'
const store = openSyncStore('permissions')

export const getTrackingPermission = async (): Promise<TrackingPermission> => {
  const answer = store.getItem(ANSWER_KEY)
  // With nothing stored, or anything unknown, the user may still be asked.
  return answer === 'granted' || answer === 'blocked' ? answer : 'denied'
}

/** Asks as the system of a phone does: once, and the answer stays. */
export const requestTrackingPermission = async (): Promise<TrackingPermission> => {
  const permission = await getTrackingPermission()
  if (permission !== 'denied') return permission
  const allow = { text: 'Allow' }
  const pressed = await showDialog({
    title: 'Allow this app to track your activity across other companies’ apps and websites?',
    buttons: [{ text: 'Ask app not to track', style: 'cancel' }, allow],
  })
  // Compares the button object itself, so any result but `allow` counts as a refusal.
  const answer = pressed === allow ? 'granted' : 'blocked'
  store.setItem(ANSWER_KEY, answer)
  return answer
}
