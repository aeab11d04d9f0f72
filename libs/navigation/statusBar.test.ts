import { expect, it, vi } from 'vitest'
import { setStatusBarStyle } from '@veltra/platform/statusBar'
import { getCurrentNavigationRoute, getRouteBelow } from './routeHelpers'
import { Routes } from './Routes'
import { handleStatusBarChange } from './statusBar'

vi.mock('@veltra/platform/statusBar', () => ({ setStatusBarStyle: vi.fn(), setStatusBarColor: vi.fn() }))

it.each([
  ['a screen', [Routes.Main, Routes.AssetPairDetails], 'dark-content'],
  ['a sheet', [Routes.Main, Routes.OpenOrdersModal], 'light-content'],
  ['a panel above a sheet', [Routes.OpenOrdersModal, Routes.OpenOrdersFilterPanel], 'light-content'],
  ['a panel above a screen', [Routes.Main, Routes.OpenOrdersFilterPanel], 'dark-content'],
])('stays readable above %s', (_name, names, style) => {
  const root = {
    type: 'stack',
    index: 0,
    routes: [{ name: Routes.Root, state: { routes: names.map(name => ({ name })) } }],
  }
  handleStatusBarChange(getCurrentNavigationRoute(root)?.name ?? '', 'light', true, getRouteBelow(root)?.name)
  expect(setStatusBarStyle).toHaveBeenLastCalledWith(style)
})
