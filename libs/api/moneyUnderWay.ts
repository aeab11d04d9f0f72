import { guardUnsavedPage } from '@veltra/platform/unsavedPage'
import { sentChanges } from './transport'

/** The signals of requests that move money and have no answer yet. */
const unanswered = new Set<AbortSignal>()
let endGuard = () => {}

/** Whether money may be moving. If the session ends now, nobody hears what became of it. */
export const isMoneyUnderWay = () => [...unanswered].some(signal => sentChanges.has(signal))

/** A page that is loaded anew meanwhile would never hear of the answer, so the browser asks first. */
export const countUntilAnswered = <Result>(answer: Promise<Result>, signal: AbortSignal) => {
  if (unanswered.size === 0) endGuard = guardUnsavedPage()
  unanswered.add(signal)
  return answer.finally(() => {
    unanswered.delete(signal)
    if (unanswered.size === 0) endGuard()
  })
}
