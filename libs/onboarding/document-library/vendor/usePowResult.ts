import { useState } from 'react'
import { getPowChallenge } from '@veltra/api/operations/proofOfWork'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { getChallengeSolution } from '@veltra/framework/getChallengeSolution'

export type PowSolver = typeof getChallengeSolution

interface PowResult {
  solution?: string
  /** There will be none. */
  hasFailed: boolean
}

/** Solves the puzzle that the exchange sets before it starts a verification. */
export const usePowResult = (onError: (error: unknown) => void, solve: PowSolver = getChallengeSolution) => {
  const [result, setResult] = useState<PowResult>({ hasFailed: false })
  useEffectOnce(() => {
    const { signal, abort } = createAbort()
    const work = async () => {
      const { data } = await getPowChallenge({ options: { signal } })
      if (!data.result) throw new Error('POW challenge retrieval failed.')
      return solve(data.result, signal)
    }
    work().then(
      solution => signal.aborted || setResult({ solution, hasFailed: false }),
      (error: unknown) => {
        if (signal.aborted) return
        onError(error)
        setResult({ hasFailed: true })
      },
    )
    return abort
  })
  return result
}

const createAbort = () => {
  const controller = new AbortController()
  return { signal: controller.signal, abort: () => controller.abort() }
}
