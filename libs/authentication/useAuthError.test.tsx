import { renderHook } from '@testing-library/react'
import i18next from 'i18next'
import { I18nextProvider } from 'react-i18next'
import { beforeAll, expect, it } from 'vitest'
import { ApiErrorCode } from '@veltra/api/errorCodes'
import en from '@veltra/api/texts/en.json'
import { useAuthError } from './useAuthError'

beforeAll(() => i18next.init({ lng: 'en', resources: { en: { translation: en } } }))

const explain = (key: string, options = {}) => {
  const failure = { error: ApiErrorCode.from(`API_ERROR.${key}`), isEmailSignIn: false, ...options }
  return renderHook(() => useAuthError(failure), {
    wrapper: ({ children }) => <I18nextProvider i18n={i18next}>{children}</I18nextProvider>,
  }).result.current.authError
}

it.each([
  ['AUTH.LOGIN_FAILED', {}, { isGeneric: true, errorText: 'Your username or password is incorrect.' }],
  [
    'AUTH.LOGIN_FAILED',
    { isEmailSignIn: true },
    { isGeneric: true, errorText: 'Your email or password is incorrect.' },
  ],
  [
    'AUTH.CONNECTION_ERROR',
    {},
    { isGeneric: true, errorText: 'Check your connection, or try again in a moment.' },
  ],
  ['AUTH.ACCOUNT_CLOSED', {}, { isGeneric: true, title: 'Account closed' }],
  ['GENERAL.BAD_REQUEST', {}, { isGeneric: true, title: undefined }],
  ['GENERAL.BAD_DATA', {}, { isGeneric: false, title: undefined }],
  ['NOBODY.KNOWS', {}, { isGeneric: false, title: undefined, errorText: undefined }],
  ['API.INVALIDPARAMETER', {}, { isGeneric: false, errorText: undefined }],
])('explains %s to a user with %o', (key, options, explanation) => {
  expect(explain(key, options)).toMatchObject(explanation)
})

it.each([
  ['AUTH.DEVICE_ERROR', {}],
  ['AUTH.MANDATORY_DEVICE_APPROVAL', {}],
  ['AUTH.MANDATORY_DEVICE_APPROVAL_ERROR', {}],
  ['AUTH.ACCOUNT_UNCONFIRMED', {}],
  ['AUTH.LOGIN_FAILED', { isTfaError: () => true }],
])('leaves %s to another screen', (key, options) => {
  expect(explain(key, options)).toBeUndefined()
})
