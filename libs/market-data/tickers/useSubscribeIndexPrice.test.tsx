/*
 * Checks, with focus fixed to true, that the reader count shared by all mounts sends one request
 * and one withdrawal.
 */
import { render } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { subscribeToMarketIndex, unsubscribeToMarketIndex } from '@veltra/api/apiSlice/actions/tickers'
import { useSubscribeIndexPrice } from './useSubscribeIndexPrice'

const dispatch = vi.hoisted(() => vi.fn())
vi.mock('react-redux', () => ({ useDispatch: () => dispatch }))
vi.mock('@react-navigation/native', () => ({ useIsFocused: () => true }))

const Index = ({ base, enabled }: { base: string; enabled?: boolean }) => {
  useSubscribeIndexPrice(base, 'USD', enabled)
  return null
}

it('asks once for all screens that show an index price', () => {
  const first = render(<Index base="XBT" />)
  const second = render(<Index base="ETH" />)
  // The count went to 2 with ETH and falls to 1 here, so neither step dispatches.
  first.unmount()
  expect(dispatch.mock.calls).toEqual([[subscribeToMarketIndex('XBT', 'USD')]])
  // Disabling runs the effect's cleanup without an unmount, and the count reaches 0.
  second.rerender(<Index base="ETH" enabled={false} />)
  expect(dispatch.mock.calls.slice(1)).toEqual([[unsubscribeToMarketIndex()]])
})
