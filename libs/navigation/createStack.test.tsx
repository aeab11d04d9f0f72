import { CommonActions, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import type { ComponentType } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createStack } from './createStack'
import { PanelLayout } from './layouts'
import { lazyScreen } from './lazyScreen'
import { navigatorRef } from './navigationService'
import { Routes } from './Routes'
import { createTabNavigator } from './tabs/createTabNavigator'

const showStack = (Stack: ComponentType) =>
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack />
    </NavigationContainer>,
    { wrapper: setUpApp().wrapper },
  )
const open = (name: Routes) => act(() => navigatorRef.dispatch(CommonActions.navigate(name)))

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => undefined))

it('keeps the fault of a screen from the others, and tries again', async () => {
  let isBroken = true
  const Broken = () => {
    if (isBroken) throw new Error('broken')
    return 'Mended'
  }
  const Stack = createStack(null, [
    [Routes.Markets, () => 'Markets'],
    [Routes.Trades, Broken],
  ])
  showStack(Stack)
  open(Routes.Trades)
  expect(await screen.findByText('Something went wrong')).toBeTruthy()
  expect(screen.getByText('Markets')).toBeTruthy()
  isBroken = false
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(screen.getByText('Mended')).toBeTruthy()
})

it('keeps its own screen when the exchange gives that name to others', () => {
  const Stack = createStack(null, [[Routes.Markets, () => 'Markets']])
  const More = () => 'More'
  showStack(() => (
    <Stack
      more={[
        [Routes.Markets, More],
        ['news', More],
        ['news', More],
      ]}
    />
  ))
  expect(screen.getByText('Markets')).toBeTruthy()
})

it('lets the user out of a panel whose code doesn’t come', async () => {
  const Panel = lazyScreen(() => new Promise<ComponentType>(() => undefined))
  showStack(
    createStack(null, [
      [Routes.Markets, () => 'Markets'],
      [Routes.FundingInfoPanel, Panel, PanelLayout],
    ]),
  )
  open(Routes.FundingInfoPanel)
  fireEvent.click(await screen.findByLabelText(/close/i))
  expect(navigatorRef.getRootState()?.index).toBe(0)
})

it('offers a way back from a screen that is still to come, but not from a tab', async () => {
  vi.useFakeTimers()
  const Coming = lazyScreen(() => new Promise<ComponentType>(() => undefined))
  const Account = createStack(Routes.Account, [
    [Routes.AccountMain, Coming],
    [Routes.Settings, Coming],
  ])
  const Tabs = createTabNavigator()
  showStack(() => (
    <Tabs.Navigator backBehavior="initialRoute" tabBar={() => null}>
      <Tabs.Screen name={Routes.Markets} component={() => 'Markets'} />
      <Tabs.Screen name={Routes.Account} component={Account} />
    </Tabs.Navigator>
  ))
  open(Routes.Account)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(screen.queryByRole('button', { name: /back/i })).toBeNull()
  open(Routes.Settings)
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(screen.getByRole('button', { name: /back/i })).toBeTruthy()
  vi.useRealTimers()
})

it('says why a screen doesn’t come', async () => {
  vi.useFakeTimers()
  const Account = lazyScreen(() => new Promise<ComponentType>(() => undefined))
  showStack(createStack(null, [[Routes.AccountMain, Account]]))
  await act(() => vi.advanceTimersByTimeAsync(4000))
  expect(screen.queryByRole('alert')).toBeNull()
  await act(() => vi.advanceTimersByTimeAsync(2000))
  expect(screen.getByRole('alert').textContent).toContain('Check your connection')
  vi.useRealTimers()
})
