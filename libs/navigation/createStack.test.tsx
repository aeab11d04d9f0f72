import { CommonActions, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createStack } from './createStack'
import { navigatorRef } from './navigationService'
import { Routes } from './Routes'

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
  const { wrapper } = setUpApp()
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack />
    </NavigationContainer>,
    { wrapper },
  )
  act(() => navigatorRef.dispatch(CommonActions.navigate(Routes.Trades)))
  expect(await screen.findByText('Something went wrong')).toBeTruthy()
  expect(screen.getByText('Markets')).toBeTruthy()
  isBroken = false
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(screen.getByText('Mended')).toBeTruthy()
})
