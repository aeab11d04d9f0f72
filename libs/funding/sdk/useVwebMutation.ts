import { useMutation } from '@tanstack/react-query'
import { useInvalidateVwebQuery } from '@veltra/api/operations/useInvalidateVwebQuery'
import {
  IAPI_MAP_MUTATION_TO_QUERIES_SHOULD_BE_INVALIDATED,
  vwebHandlers,
  type InvalidateVwebQuery,
  type VwebHandlerName,
} from '@veltra/api/operations/vwebHandlers'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'

type Handler<Name extends VwebHandlerName> = (typeof vwebHandlers)[Name]['handler']
type Arguments<Name extends VwebHandlerName> = NonNullable<Parameters<Handler<Name>>[0]>
type Reply<Name extends VwebHandlerName> = Awaited<ReturnType<Handler<Name>>>['data']

/**
 * Sends a request on demand, once, and has what it changes read again:
 *
 *   const { mutate, isPending, error } = useVwebMutation('createDepositAddress')
 *   mutate({ payload: { asset: 'XBT', method: 'Bitcoin' } })
 */
export const useVwebMutation = <Name extends VwebHandlerName>(name: Name) => {
  const invalidate = useInvalidateVwebQuery()
  // Some lists know of the change at once, others only later.
  const readAgain: InvalidateVwebQuery = query => {
    void invalidate(query)
    setTimeout(() => void invalidate(query), SETTLED_AFTER_MS)
  }
  const rules = IAPI_MAP_MUTATION_TO_QUERIES_SHOULD_BE_INVALIDATED[name]
  const send = vwebHandlers[name].handler as unknown as (
    args: Arguments<Name>,
  ) => Promise<{ data: Reply<Name> }>
  return useMutation({
    mutationKey: [name],
    mutationFn: async (args: Arguments<Name>) => (await send(args)).data,
    onSuccess: (...result) => rules?.onSuccess?.(readAgain, ...result),
    onError: (...result) => rules?.onError?.(readAgain, ...result),
    onSettled: (...result) => rules?.onSettled?.(readAgain, ...result),
  })
}
