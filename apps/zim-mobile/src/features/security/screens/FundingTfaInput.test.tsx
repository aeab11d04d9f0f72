import { fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { TfaId } from '@veltra/api/enumerations'
import { storeUsedTFACode } from '@veltra/authentication/zimAuth'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { FundingTfaInput } from './FundingTfaInput'

it.each([
  ['funds', /shows for funding/],
  ['main', /shows for Veltra/],
] as const)('names the code that counts for %s', (action, text) => {
  renderScreen({
    screen: FundingTfaInput,
    name: Routes.FundingTfaInput,
    params: { method: 'google_auth_totp', action },
  })
  expect(screen.getByText(text)).toBeTruthy()
})

it('says why a code can’t be sent that has served already', () => {
  renderScreen(
    {
      screen: FundingTfaInput,
      name: Routes.FundingTfaInput,
      params: { method: 'google_auth_totp', action: 'funds' },
    },
    storeUsedTFACode({ code: '123456', action: TfaId.Funds }),
  )
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: '123456' } })
  expect(screen.getByText(/^You’ve used this code already/)).toBeTruthy()
})
