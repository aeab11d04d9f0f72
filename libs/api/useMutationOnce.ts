import { useMutation, type MutateOptions, type UseMutationOptions } from '@tanstack/react-query'
import { useRef } from 'react'

interface Options<Variables, Result> extends Omit<
  UseMutationOptions<Result, Error, Variables>,
  'mutationFn'
> {
  send: (variables: Variables) => Promise<Result>
}

/**
 * As `useMutation`, but drops what comes while a request is under way: a second press may come before the screen shows that
 * the first one counts.
 */
export const useMutationOnce = <Variables, Result>({ send, ...options }: Options<Variables, Result>) => {
  const isSending = useRef(false)
  const { mutate, data, error, isPending, isSuccess, reset } = useMutation({
    ...options,
    mutationFn: (variables: Variables) =>
      send(variables).finally(() => {
        isSending.current = false
      }),
  })
  return {
    data,
    error,
    isPending,
    isSuccess,
    reset,
    mutate: (variables: Variables, handlers?: MutateOptions<Result, Error, Variables>) => {
      if (isSending.current) return
      isSending.current = true
      mutate(variables, handlers)
    },
  }
}
