/** No clock of `performance` runs that long; such a time counts from 1970. */
const EPOCH_TIMES = 1e12

export type TimedEvent = { readonly timeStamp?: number }

/** When the event happened, on the clock of `performance`. Platforms disagree on the clock of their events. */
export const getEventTime = ({ timeStamp }: TimedEvent = {}) => {
  const now = performance.now()
  const time = timeStamp && timeStamp > EPOCH_TIMES ? now - (Date.now() - timeStamp) : timeStamp
  return Math.max(0, time || now)
}
