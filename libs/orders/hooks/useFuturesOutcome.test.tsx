import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFuturesSignedIn, setTrades } from '@veltra/futures/slice/actions'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useFuturesOutcome } from './useFuturesOutcome'

const ORDER = { uid: 'O', event: 'OrderPlaced', quantity: '0.5', filled: '0' } as const
const fill = (id: string, volume: string, cost: string) =>
  [id, { order_transaction_id: 'O', volume, cost } as FuturesTrade] as const

it.each([
  ['Partially filled', [fill('A', '0.2', '20')], { filled: '0.2', cost: '20', averagePrice: '100' }],
  [
    'Filled',
    [fill('A', '0.2', '20'), fill('B', '0.3', '33')],
    { filled: '0.5', cost: '53', averagePrice: '106' },
  ],
])('tells by the trades of a futures order that it is %s', (status, fills, amounts) => {
  const { wrapper } = setUpApp(
    setFuturesSignedIn(true),
    setTrades(Object.fromEntries(fills), { replace: true }),
  )
  const { result } = renderHook(() => useFuturesOutcome(ORDER), { wrapper })
  expect(result.current).toEqual({ status, ...amounts })
})
