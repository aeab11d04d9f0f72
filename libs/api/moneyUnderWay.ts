import { guardUnsavedPage } from '@veltra/platform/unsavedPage'

/** Requests that move money and have no answer yet. */
let unanswered = 0
let endGuard = () => {}

/** Whether money may be moving. If the session ends now, nobody hears what became of it. */
export const isMoneyUnderWay = () => unanswered > 0

/** A page that is loaded anew meanwhile would never hear of the answer, so the browser asks first. */
export const countUntilAnswered = <Result>(answer: Promise<Result>) => {
  if (unanswered === 0) endGuard = guardUnsavedPage()
  unanswered += 1
  return answer.finally(() => {
    unanswered -= 1
    if (unanswered === 0) endGuard()
  })
}
