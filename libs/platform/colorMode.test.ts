/*
 * Checks that `darkMode$` keeps silent while the app's own choice hides the phone's mode, with a
 * fake Appearance that answers with the choice unless it is 'unspecified'.
 */
import { Appearance } from 'react-native'
import { expect, it, vi } from 'vitest'
import { darkMode$ } from './colorMode'
import { switchDarkTheme } from './nativeTheme.ts'

it('tells what the phone wants, not what the user has chosen for the app', () => {
  let phone = 'light'
  let chosen = 'unspecified'
  let tell = () => undefined as void
  vi.spyOn(Appearance, 'getColorScheme').mockImplementation(
    () => (chosen === 'unspecified' ? phone : chosen) as never,
  )
  vi.spyOn(Appearance, 'addChangeListener').mockImplementation(listener => {
    tell = () => listener({ colorScheme: Appearance.getColorScheme() as never })
    return { remove: () => undefined } as never
  })
  Appearance.setColorScheme = scheme => {
    chosen = scheme
    tell()
  }

  // The first 'light' comes without any change, as `chosenMode$` emits its current value on
  // subscription.
  const modes: string[] = []
  darkMode$.subscribe(mode => modes.push(mode))
  switchDarkTheme(true, true)
  switchDarkTheme(false, true)
  // The phone turns dark behind the choice, so 'dark' is told only after the last switch ends that
  // choice.
  phone = 'dark'
  tell()
  expect(modes).toEqual(['light'])

  switchDarkTheme(false, false)
  expect(modes).toEqual(['light', 'dark'])
})
