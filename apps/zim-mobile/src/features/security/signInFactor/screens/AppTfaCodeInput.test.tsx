import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { API_AUTH_CONNECTION_ERROR, API_GENERAL_BAD_DATA, ApiErrorCode } from '@veltra/api/errorCodes'
import { Routes } from '@veltra/navigation/Routes'
import { setSecurityError } from '@veltra/security/state/actions'
import { renderScreen } from '../../../../testing'
import { AppTfaCodeInput } from './AppTfaCodeInput'

it.each([
  [API_GENERAL_BAD_DATA, 'This code is wrong or has expired. Enter the current one.'],
  [API_AUTH_CONNECTION_ERROR, 'Check your connection, or try again in a moment.'],
  [ApiErrorCode.from('API_ERROR.ACCOUNT.FROZEN'), 'Account frozen'],
])('says what $value means for the code', (code, text) => {
  const { store } = renderScreen({ screen: AppTfaCodeInput, name: Routes.AppTfaCodeInput })
  act(() => void store.dispatch(setSecurityError('Account frozen', code)))
  expect(screen.getByText(text)).toBeTruthy()
})
