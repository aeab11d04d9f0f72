import { act, renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { login } from '@veltra/authentication/auth'
import { VendorSessionContext } from '@veltra/authentication/telemetrics/useTelemetrics'
import { setUpApp } from '../../../testing'
import { useSignIn } from './useSignIn'

it('signs in with the session of the risk telemetry', () => {
  const { wrapper: App, dispatched } = setUpApp()
  const { result } = renderHook(useSignIn, {
    wrapper: ({ children }) => (
      <App>
        <VendorSessionContext value={{ isReady: true, slid: 'S' }}>{children}</VendorSessionContext>
      </App>
    ),
  })
  act(() => result.current.changeUsername('ada'))
  act(() => result.current.changePassword('hunter2'))
  act(() => result.current.signIn())
  expect(dispatched).toContainEqual(login('ada', 'hunter2', undefined, undefined, 'S'))
})
