import { expect, it } from 'vitest'
import { link } from './Link'
import { Routes } from './Routes'

it('leads only to screens that exist, with the parameters that they take', () => {
  const parse = { tab: (text: string) => (text === 'trades' ? text : undefined) }
  expect(link('trades/:tab', Routes.HistoryNavigator, { parse })).toEqual({
    path: 'trades/:tab',
    to: Routes.HistoryNavigator,
    parse,
  })
  link('trades', Routes.HistoryNavigator)
  link('chart/:baseSymbol/:quoteSymbol/:instrument?', Routes.AssetPairFullChart)

  // @ts-expect-error There is no such screen.
  link('nowhere', 'Nowhere')
  // @ts-expect-error A parameter is missing.
  link('chart/:baseSymbol', Routes.AssetPairFullChart)
  // @ts-expect-error A parameter may be missing.
  link('chart/:baseSymbol/:quoteSymbol?', Routes.AssetPairFullChart)
  // @ts-expect-error The screen takes no such parameter.
  link('chart/:baseSymbol/:quoteSymbol/:period', Routes.AssetPairFullChart)
  // @ts-expect-error It takes none at all.
  link('main/:tab', Routes.Main)
  // @ts-expect-error Not every text is a tab.
  link('trades/:tab', Routes.HistoryNavigator)
})
