/** Requests that move money and have no answer yet. */
let unanswered = 0

/** Whether money may be moving. If the session ends now, nobody hears what became of it. */
export const isMoneyUnderWay = () => unanswered > 0

export const countUntilAnswered = <Result>(answer: Promise<Result>) => {
  unanswered += 1
  return answer.finally(() => void (unanswered -= 1))
}
