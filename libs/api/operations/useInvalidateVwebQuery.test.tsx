import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { expect, it } from 'vitest'
import { useInvalidateVwebQuery } from './useInvalidateVwebQuery'
import {
  getVwebHandlerCacheKey,
  IAPI_MAP_MUTATION_TO_QUERIES_SHOULD_BE_INVALIDATED as RULES,
} from './vwebHandlers'

it('puts the methods and every kept list of addresses out of date once there is a new address, and nothing else', () => {
  const client = new QueryClient()
  const keys = [
    getVwebHandlerCacheKey('getDepositAddresses', { query: { asset: 'XBT' } }),
    getVwebHandlerCacheKey('getDepositAddresses', { query: { asset: 'ETH' } }),
    getVwebHandlerCacheKey('getDepositMethods'),
    getVwebHandlerCacheKey('getWithdrawalMethods'),
  ]
  for (const key of keys) client.setQueryData(key, {})
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  )
  const { result } = renderHook(() => useInvalidateVwebQuery(), { wrapper })

  RULES.createDepositAddress?.onSuccess?.(result.current)
  expect(keys.map(key => client.getQueryState(key)?.isInvalidated)).toEqual([true, true, true, false])
})
