import { NavigationContainer } from '@react-navigation/native'
import { act, render, waitFor } from '@testing-library/react'
import { createRef } from 'react'
import { expect, it } from 'vitest'
import { createStack } from '@veltra/navigation/createStack'
import { PanelLayout } from '@veltra/navigation/layouts'
import { getCurrentRoute, navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setUpApp } from '@veltra/testing/renderScreen'
import { BottomSheet, type BottomSheetRef } from './BottomSheet'

const sheet = createRef<BottomSheetRef>()
const Panel = () => <BottomSheet ref={sheet} />
const Empty = () => null
const Stack = createStack(null, [
  [Routes.Markets, Empty],
  [Routes.ThemeSettings, Panel, PanelLayout],
  [Routes.Settings, Empty],
  [Routes.Devices, Empty],
])

it.each([
  ['leads on once it has gone', false, [Routes.Markets, Routes.Settings]],
  ['leads nobody on who is elsewhere by then', true, [Routes.Markets, Routes.Devices]],
])('%s', async (_name, isElsewhere, expected) => {
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack />
    </NavigationContainer>,
    { wrapper: setUpApp().wrapper },
  )
  act(() => navigationService.navigate(Routes.ThemeSettings))
  act(() => sheet.current?.leadTo(Routes.Settings))
  if (isElsewhere) act(() => navigationService.navigate(Routes.Devices))
  expect(getCurrentRoute()?.name).not.toBe(Routes.Settings)
  const getOpen = () => navigatorRef.getRootState()?.routes.map(({ name }) => name)
  await waitFor(() => expect(getOpen()).toEqual(expected))
})
