import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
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
