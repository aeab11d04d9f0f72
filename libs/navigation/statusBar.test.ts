/*
 * Builds navigation states by hand, asks for the current route and whether it lies on a sheet, and
 * checks the style that handleStatusBarChange sets from both.
 */
import { expect, it, vi } from 'vitest'
import { setStatusBarStyle } from '@veltra/platform/statusBar'
import { registerScreens } from './holders'
import { FullScreenLayout, OverAllLayout, PanelLayout } from './layouts'
import { isOnSheet } from './presentation'
import { getCurrentNavigationRoute } from './routeHelpers'
import { Routes } from './Routes'
import { handleStatusBarChange } from './statusBar'

vi.mock('@veltra/platform/statusBar', () => ({ setStatusBarStyle: vi.fn(), setStatusBarColor: vi.fn() }))

registerScreens(null, [
  [Routes.Funding, undefined, FullScreenLayout],
  [Routes.OpenOrdersFilterPanel, undefined, PanelLayout],
  [Routes.DeepLinkLedgerEntryDetail, undefined, OverAllLayout],
])

it.each([
  ['a screen', [Routes.Main, Routes.AssetPairDetails], 'dark-content'],
  ['a sheet', [Routes.Main, Routes.Funding], 'light-content'],
  ['a panel above a sheet', [Routes.Main, Routes.Funding, Routes.OpenOrdersFilterPanel], 'light-content'],
  ['a screen that a sheet opens', [Routes.Main, Routes.Funding, Routes.AssetPairDetails], 'light-content'],
  ['a panel above a screen', [Routes.Main, Routes.OpenOrdersFilterPanel], 'dark-content'],
  ['what covers a sheet', [Routes.Main, Routes.Funding, Routes.DeepLinkLedgerEntryDetail], 'dark-content'],
])('stays readable above %s', (_name, names, style) => {
  // Only Funding gets a navigator of its own inside, so the sheet must also be recognised when its
  // current screen is a nested one.
  const inner = { routes: [{ name: Routes.CurrencySearch }] }
  const root = {
    type: 'stack',
    index: names.length - 1,
    routes: names.map(name => ({ name, ...(name === Routes.Funding && { state: inner }) })),
  }
  // With the light theme, a signed-in user and names that the table of styles doesn't list, only
  // isOnSheet tells light from dark content here. The mock gathers calls over all cases, so just
  // the last one is compared.
  handleStatusBarChange(getCurrentNavigationRoute(root)?.name ?? '', 'light', true, isOnSheet(root))
  expect(setStatusBarStyle).toHaveBeenLastCalledWith(style)
})
