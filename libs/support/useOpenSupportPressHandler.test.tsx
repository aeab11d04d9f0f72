/*
 * Presses two controls wired to useOpenSupportPressHandler, first without and then with the chat
 * available, and compares the tickets opened and the actions dispatched.
 */
import { fireEvent, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, it, vi } from 'vitest'
import { setHasSeenInAppSupportWelcomeScreen } from '@veltra/app-shared/appState/actions'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { renderScreen } from '@veltra/testing/renderScreen'
import { openZendesk } from './chat/actions'
import { useOpenSupportPressHandler } from './useOpenSupportPressHandler'

/**
 * vi.mock runs before the imports, so its factory can only use a spy that is hoisted too. It is
 * async because openNewTicket calls catch on the result.
 */
const openArticle = vi.hoisted(() => vi.fn(async () => undefined))
vi.mock('./openSupportService', () => ({ openSupportService: { openArticle } }))

const Controls = () => {
  // The first control passes the press event, the second a literal true, and only the latter skips
  // the welcome.
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <>
      <Text onPress={handlePress}>Contact support</Text>
      <Text onPress={() => void handlePress(true)}>Ask at once</Text>
    </>
  )
}

it('opens a ticket where there is no chat, and introduces the chat once', () => {
  const { dispatched, store } = renderScreen(Controls)
  const press = (name: string) => fireEvent.click(screen.getByText(name))
  press('Contact support')
  expect(openArticle).toHaveBeenCalledOnce()

  store.dispatch(setFeatureFlags({ enableInAppSupport: true }))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  // Emptied in place, so the set-up actions above don't count.
  dispatched.length = 0
  press('Ask at once')
  press('Contact support')
  press('Contact support')
  // Asking at once doesn't mark the welcome as seen, so the next press still introduces the chat
  // and only the third opens it.
  expect(dispatched).toEqual([openZendesk(), setHasSeenInAppSupportWelcomeScreen(), openZendesk()])
  expect(openArticle).toHaveBeenCalledOnce()
})
