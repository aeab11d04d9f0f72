import { expect, it } from 'vitest'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import '@veltra/testing/packages'
import { ApiErrorCode } from './ApiErrorCode'
import { translateApiErrorCode } from './translateApiErrorCode'

it.each([
  ['CONNECTION', /^We couldn’t reach the exchange/],
  ['ACCOUNT.NO_PENDING_REQUEST', /^This request has expired/],
  ['ACCOUNT.UNHEARD_OF', /^We couldn’t process this request/],
  ['API.INVALIDPARAMETER', /^Something in your details isn’t right/],
  ['API.INVALIDPARAMETER.USERNAME.TOO_ODD', /^Something in your details isn’t right/],
  ['API.INVALIDPARAMETER.USERNAME.THIS_VALUE_SHOULD_NOT_BE_BLANK', /^Fill in all fields/],
  ['FUNDING.FAILED.AMOUNT_TOO_LOW', /^This amount is below the minimum/],
])('says of %s no more than is known', async (key, text) => {
  await i18NextService.initialize('en-US')
  expect(translateApiErrorCode(ApiErrorCode.from(`API_ERROR.${key}`))).toMatch(text)
})
