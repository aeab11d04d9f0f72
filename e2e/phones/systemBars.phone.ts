import { createElement } from 'react'
import { expect, jest } from '@jest/globals'
import { act, cleanup, render, waitFor } from '@testing-library/react-native/pure'
import { StatusBar } from 'react-native'
import { isAndroid } from '../../libs/platform/os'
import { onPhone } from './phone'

onPhone('what the phone writes around the app stays readable', async ({ phone }) => {
  const { CodePushApp } = await import('../../apps/zim-mobile/src/app/root/App')
  const { store } = await import('../../apps/zim-mobile/src/app/store/store')
  const { setSystemTheme } = await import('../../libs/app-shared/appShared/actions')
  const setStatus = jest.spyOn(StatusBar, 'setBarStyle')
  const buttons = globalThis.expo.modules.ExpoNavigationBar as unknown as {
    setStyle: (style: string) => void
  }
  const setButtons = jest.spyOn(buttons, 'setStyle')
  const expectLightBars = () =>
    waitFor(() => {
      expect(setStatus).toHaveBeenLastCalledWith('light-content', true)
      expect(setButtons.mock.lastCall).toEqual(isAndroid ? ['light'] : undefined)
    })

  await phone.see('Go to Account')
  // The sun sets.
  act(() => void store.dispatch(setSystemTheme('dark')))
  await expectLightBars()

  // The user chooses larger texts.
  cleanup()
  // React still clears up after the old window.
  await new Promise(next => setTimeout(next, 100))
  setStatus.mockClear()
  setButtons.mockClear()
  render(createElement(CodePushApp))
  await phone.see('Go to Account')
  await expectLightBars()
})
