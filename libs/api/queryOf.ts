import { queryOptions } from '@tanstack/react-query'
import type { Operation } from './operations/Operation'

const takeResult = <Result>({ result }: { result: Result }) => result

type AnyOperation = (args: object) => Promise<{ data: unknown }>

/**
 * Has the query cache send a request and hold its reply, of which the reader gets the `result`:
 *
 *   const { data } = useQuery({ ...queryOf(readOrder, { path: { orderId } }), enabled })
 */
export const queryOf = <Target extends string, Columns>(
  operation: Operation<Target, Columns>,
  ...args: Parameters<Operation<Target, Columns>['cacheKeys']>
) => {
  type Reply = Awaited<ReturnType<Operation<Target, Columns>>>['data']
  type Result = Reply extends { result: infer Value } ? Value : never
  const send = operation as unknown as AnyOperation
  return {
    ...queryOptions({
      queryKey: operation.cacheKeys(...args),
      queryFn: async ({ signal }) => (await send({ ...args[0], options: { signal } })).data as Reply,
    }),
    select: takeResult as (reply: Reply) => Result,
  }
}
