import { useEffect, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { getApiErrorCode, translateApiErrorCode, type ApiErrorCode } from '@veltra/api/errorCodes'
import { setAuthError } from '@veltra/authentication/auth'
import { solveChallenge } from '@veltra/authentication/signIn'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'

interface Attempt {
  headers: Awaited<ReturnType<typeof solveChallenge>>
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
    // A second press may come before the screen shows that the first one counts.
    if (running.current) return
    const { signal } = (running.current = new AbortController())
    setIsLoading(true)
    setError(undefined)
    try {
      await send({ headers: await solveChallenge(signal), options: { signal } })
      if (await whenInFront()) onSuccess()
    } catch (failure) {
      setError(getApiErrorCode(failure))
    }
    running.current = undefined
    setIsLoading(false)
  }

  return { isLoading, errorText: error && translateApiErrorCode(error), submit }
}
