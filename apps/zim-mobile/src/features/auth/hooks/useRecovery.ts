import { useEffect, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { getApiErrorCode, translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { initSession } from '@veltra/api/operations/sessions'
import { setAuthError } from '@veltra/authentication/auth'
import { getChallengeSolution } from '@veltra/framework/getChallengeSolution'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'

interface Attempt {
  headers: { 'x-pow': string }
  options: { signal: AbortSignal }
}

/** Sends what helps a signed-out user back in. Nothing follows once the screen has gone. */
export const useRecovery = (onSuccess: () => void) => {
  const dispatch = useDispatch()
  const [isLoading, setIsLoading] = useState(false)
  const [error, setError] = useState<ApiErrorCode>()
  const running = useRef<AbortController>(undefined)
  const whenInFront = useWhenInFront()

  useEffect(() => {
    dispatch(setAuthError())
    return () => running.current?.abort()
  }, [dispatch])

  const submit = async (send: (attempt: Attempt) => Promise<unknown>) => {
    if (isLoading) return
    const { signal } = (running.current = new AbortController())
    const options = { signal }
    setIsLoading(true)
    setError(undefined)
    try {
      const { data } = await initSession({ options })
      const solution = await getChallengeSolution(data.result.challenge2, signal)
      await send({ headers: { 'x-pow': solution }, options })
      if (await whenInFront()) onSuccess()
    } catch (failure) {
      setError(getApiErrorCode(failure))
    }
    setIsLoading(false)
  }

  return { isLoading, errorText: error && translateApiErrorCode(error), submit }
}
