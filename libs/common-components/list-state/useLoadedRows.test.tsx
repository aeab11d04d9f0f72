/*
 * Takes one mounted hook from loading through failed to empty, by marking its two loads in the
 * store by their action types. The rows stay empty throughout, so only the state of the loads
 * changes the result.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { createAction } from '@veltra/framework/createAction'
import { markLoadingDone, markLoadingFailed } from '@veltra/framework/loading'
import { setUpApp } from '@veltra/testing/renderScreen'
import { getListStatus } from './getListStatus'
import { useLoadedRows } from './useLoadedRows'

const loadOrders = createAction('LOAD_ORDERS')
const loadPrices = createAction('LOAD_PRICES')

it('takes an empty slice for an empty list only once all its loads are done, and repeats what failed', () => {
  const { store, dispatched, wrapper } = setUpApp()
  const { result } = renderHook(() => useLoadedRows([], loadOrders(), loadPrices()), { wrapper })
  expect(getListStatus(result.current)).toBe('loading')

  act(() => void store.dispatch(markLoadingDone(loadOrders.type)))
  act(() => void store.dispatch(markLoadingFailed(loadPrices.type)))
  expect(getListStatus(result.current)).toBe('failed')
  // Emptied in place, so that what follows holds only the actions sent by `refetch`. The orders
  // are done by then, so the prices alone are repeated.
  dispatched.length = 0
  act(() => void result.current.refetch())
  expect(dispatched).toEqual([loadPrices()])

  act(() => void store.dispatch(markLoadingDone(loadPrices.type)))
  expect(getListStatus(result.current)).toBe('empty')
})
