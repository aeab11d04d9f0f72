import { logService } from './serviceLog'

const log = (call: string, data?: unknown) => logService('attribution', call, data)

export type AttributionParams = Record<string, unknown>
export type AttributionEvent = { error: string | null; params: AttributionParams | null }

const listeners = new Set<(event: AttributionEvent) => void>()
let latestParams: AttributionParams = {}

export const attribution = {
  /** Returns what ends the subscription. */
  subscribe: (listener: (event: AttributionEvent) => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  getLatestReferringParams: async () => latestParams,
  logCustomEvent: (name: string) => log('logCustomEvent', { name }),
  setIdentity: (userId: string) => log('setIdentity', { userId }),
  logout: () => log('logout'),
  /** What the service does when a link of its own opens the app. */
  deliver: (event: AttributionEvent) => {
    latestParams = event.params ?? {}
    listeners.forEach(listener => listener(event))
  },
}
