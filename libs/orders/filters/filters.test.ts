import { expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { stateAfter } from '@veltra/testing/startStore'
import * as actions from './actions'
import { migrateTradingFilters } from './reducer'
import { openOrdersFiltersCountSelector, openPositionsFiltersCountSelector } from './selectors'

it.each<[changes: Action[], orders: string, positions: string]>([
  [[], '', ''],
  [[actions.setOpenOrdersSortByDirection('asc')], '1', ''],
  [
    [
      actions.setOpenOrdersSortBy('asset'),
      actions.setOpenOrdersSortByDirection('asc'),
      actions.setOpenOrdersDisplay('orderFillProgress'),
    ],
    '2',
    '',
  ],
  [[actions.setOpenPositionsSortBy('pnl'), actions.setOpenPositionsSortByDirection('asc')], '', '1'],
])('counts the choices that differ from the usual ones: %o', (changes, ...counts) => {
  const state = stateAfter(...changes)
  expect([openOrdersFiltersCountSelector(state), openPositionsFiltersCountSelector(state)]).toEqual(counts)
})

it('shows the distance to the market to who has only ever seen the fill', async () => {
  const migrate = (version: number) =>
    migrateTradingFilters(
      {
        openOrdersDisplay: 'orderFillProgress',
        openOrdersSortBy: 'asset',
        _persist: { version, rehydrated: true },
      } as never,
      1,
    )
  const [before, since] = [await migrate(0), await migrate(1)]
  expect(before).toMatchObject({ openOrdersDisplay: 'distanceToMarket', openOrdersSortBy: 'asset' })
  expect(since).toMatchObject({ openOrdersDisplay: 'orderFillProgress' })
})
