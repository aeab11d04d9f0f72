import { expect, it } from 'vitest'
import { getHolders, getScreens } from '@veltra/navigation/holders'
import { PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { APP_SCHEME } from '@veltra/platform/appScheme'
import { FEATURES } from '../../edition/gather'
import '../RootStack'
import { createLinkConfig } from './config'
import { findPrivatePlace } from './findPrivatePlace'
import { getAddress } from './getAddress'
import { resolvePath } from './resolvePath'
import { LINKS } from './table'

const findTwice = (names: readonly string[]) => names.filter((name, index) => names.indexOf(name) !== index)

/** A path that may lack its last parameter is two; how a parameter is called makes no difference. */
const spellOut = (path: string) => {
  const named = path.replaceAll(/:\w+/g, ':')
  return named.endsWith('/:?') ? [named.slice(0, -3), named.slice(0, -1)] : [named]
}

it('has one link for each path', () => {
  expect(findTwice(LINKS.flatMap(({ path }) => spellOut(path)))).toEqual([])
})

it('has the screen of every link in a stack', () => {
  expect(LINKS.map(({ to }) => to).filter(screen => !getScreens().has(screen))).toEqual([])
})

it('has no sheet among the pages, from which a link would have to close it', () => {
  const sheets = [...getScreens()].filter(([, { presentation = 'card' }]) => presentation !== 'card')
  expect(sheets).not.toEqual([])
  expect(sheets.filter(([name]) => getHolders(name).includes(Routes.Root))).toEqual([])
})

it('has each screen once in a stack, however many features fill it', () => {
  const places = FEATURES.flatMap(({ screens = {} }) =>
    Object.entries(screens).flatMap(([stack, entries]) => entries.map(([name]) => `${stack}: ${name}`)),
  )
  expect(findTwice(places)).toEqual([])
})

it('knows which links need the account', () => {
  const paths = ['', 'goToPair/BTC/USD', 'goToBalances', 'nowhere', 'goToBalances/spot', 'goToStake']
  expect(paths.filter(path => findPrivatePlace(APP_SCHEME + path))).toEqual([
    'goToBalances/spot',
    'goToStake',
  ])
  expect(findPrivatePlace('https://elsewhere.test/goToStake')).toBeUndefined()
})

it.each([
  [{ type: 'withdraw', assetId: 'CAD' }, '/goToFunding/withdraw'],
  [{ screen: Routes.InteracInputAmount, params: { type: 'withdraw' } }, '/goToFunding/withdraw'],
  [{ screen: Routes.PayPalConnect }, '/goToFunding'],
])('leads back to money that goes the same way: %o', (params, address) => {
  expect(getAddress({ routes: [{ name: Routes.Funding, params }] })).toBe(address)
})

it('has the app beneath each panel that a link opens', () => {
  const panels = FEATURES.flatMap(({ screens }) => screens?.root ?? [])
    .filter(([, , layout]) => layout === PanelLayout)
    .map(([name]) => name)
  const opened = LINKS.filter(({ to }) => panels.includes(to))
  expect(opened).not.toEqual([])
  expect(opened.filter(({ isPanel }) => !isPanel)).toEqual([])
  for (const { path, to } of LINKS.filter(({ isPanel }) => isPanel)) {
    const filled = path.replaceAll(/:\w+/g, '1')
    const names = resolvePath(filled, createLinkConfig(true), true)?.routes.map(({ name }) => name)
    expect(names).toEqual([Routes.Root, to])
  }
})
