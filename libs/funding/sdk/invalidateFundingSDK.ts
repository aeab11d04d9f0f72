import { queryClient } from '@veltra/api/queryClient'

const FAMILIES: readonly unknown[] = ['deposits', 'withdrawals']

/** To be called once money has moved: limits are used up, addresses may count as used. */
export const invalidateFundingSDK = () =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => FAMILIES.includes(queryKey[1]) })
