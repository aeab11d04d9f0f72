type Operation = (args: never) => Promise<unknown>
type CanBeSentAhead<Call extends Operation> = Call & {
  sendAhead: (args: Parameters<Call>[0]) => void
  /** Nobody gets the answers that nobody has asked for yet. */
  forgetAhead: () => void
}

/**
 * Lets a request go out before anybody asks for its answer. The first call with the same arguments then takes that answer,
 * whatever it is; every other call sends a request of its own.
 *
 *   const loadMarkets = canBeSentAhead(getMarkets)
 *   loadMarkets.sendAhead({ query: { sort: 'name' } })
 */
export const canBeSentAhead = <Call extends Operation>(operation: Call) => {
  const answers = new Map<string, Promise<unknown>>()

  const call = (args: never) => {
    const key = JSON.stringify(args)
    const answer = answers.get(key)
    answers.delete(key)
    return answer ?? operation(args)
  }
  const sendAhead = (args: never) => {
    const answer = operation(args)
    // Whoever asks for the answer hears of its failure.
    answer.catch(() => undefined)
    answers.set(JSON.stringify(args), answer)
  }
  return Object.assign(call, operation, {
    sendAhead,
    forgetAhead: () => answers.clear(),
  }) as unknown as CanBeSentAhead<Call>
}
