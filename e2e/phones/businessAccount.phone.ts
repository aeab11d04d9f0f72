import { expect, jest } from '@jest/globals'
import { waitFor } from '@testing-library/react-native/pure'
import { createStranger } from '../stranger'
import { signIn } from './account'
import { onPhone } from './phone'

/** For so long an iPhone closes a sheet, with all that opens meanwhile. */
const SHEET_CLOSES_IN_MS = 500

onPhone('a business is verified on the site, which opens once the app has made room', async scene => {
  const { press } = scene.phone
  const { navigatorRef } = await import('../../libs/navigation/navigationService')
  const browser = globalThis.expo.modules.ExpoWebBrowser as unknown as Record<
    'openBrowserAsync',
    (url: string) => Promise<object>
  >
  let closedAt = 0
  const pages: { url: string; waited: number }[] = []
  jest.spyOn(browser, 'openBrowserAsync').mockImplementation(async url => {
    pages.push({ url, waited: performance.now() - closedAt })
    return { type: 'cancel' }
  })

  const stranger = createStranger()
  scene.exchange.accounts.push(stranger)
  await signIn(scene.phone, stranger.username, stranger.password)
  await press('Go to Markets')
  await press('Verify your identity')
  await scene.phone.see('Verify as a business')
  const countScreens = () => navigatorRef.getRootState()?.routes.length ?? 0
  const before = countScreens()
  navigatorRef.addListener('state', () => {
    if (countScreens() < before) closedAt ||= performance.now()
  })
  await press('Verify as a business')
  await press('Continue')
  await waitFor(() => expect(pages).toHaveLength(1), { timeout: 10_000 })
  expect(pages[0]?.url).toContain('/verify?')
  expect(pages[0]?.waited).toBeGreaterThan(SHEET_CLOSES_IN_MS)
  await scene.phone.see('Go to Markets')
})
