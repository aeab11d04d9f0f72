import { guardUnsavedPage } from '@veltra/platform/unsavedPage'
import { sentChanges } from './transport'

/** The signals of requests that move money and have no answer yet. */
const unanswered = new Set<AbortSignal>()
let endGuard = () => {}

/** How far money has come that is under way. If the session ends now, nobody hears what became of it once it was sent. */
export const getMoneyUnderWay = () => {
  if (unanswered.size === 0) return 'none'
  return [...unanswered].some(signal => sentChanges.has(signal)) ? 'sent' : 'unsent'
}

/** A page that is loaded anew meanwhile would never hear of the answer, so the browser asks first. */
export const countUntilAnswered = <Result>(answer: Promise<Result>, signal: AbortSignal) => {
  if (unanswered.size === 0) endGuard = guardUnsavedPage()
  unanswered.add(signal)
  return answer.finally(() => {
    unanswered.delete(signal)
    if (unanswered.size === 0) endGuard()
  })
}
