import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { API_AUTH_CONNECTION_ERROR, ApiErrorCode } from '@veltra/api/errorCodes'
import { setAuthError } from '@veltra/authentication/auth'
import { getPlace, keepPlace } from '@veltra/navigation/place'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { SignInScreen } from './SignInScreen'

it.each([
  [API_AUTH_CONNECTION_ERROR, 'Check your connection, or try again in a moment.', 0],
  [ApiErrorCode.from('API_ERROR.GENERAL.USER_LOCKED'), 'Your account is locked. Contact support.', 1],
])('tells a sign-in that failed with $value', (error, text, ways) => {
  const { store } = renderScreen({ screen: SignInScreen, name: Routes.SignIn })
  act(() => void store.dispatch(setAuthError(error)))
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryAllByRole('button', { name: 'Contact support' })).toHaveLength(ways)
})

it('forgets where a link has led once the user turns away from the sign-in', () => {
  keepPlace([{ name: Routes.Funding }])
  const { unmount } = renderScreen({ screen: SignInScreen, name: Routes.SignIn })
  unmount()
  expect(getPlace()).toBeUndefined()
})
