import { expect, it } from 'vitest'
import { renderScreen } from '@veltra/testing/renderScreen'
import { setAccountProfile } from '@veltra/user-account/actions'
import {
  loadMarginEligibilityDeclaration,
  setMarginElibilityDeclaration,
} from '@veltra/user-account/marginEligibility/actions'
import { useRefetchEligibilityStatus } from './useRefetchEligibilityStatus'

const Screen = () => {
  useRefetchEligibilityStatus()
  return null
}

it.each([
  ['pending', 1],
  ['rejected', 0],
])('asks how a declaration stands that is %s: %i times', (status, times) => {
  const { dispatched } = renderScreen(
    Screen,
    setAccountProfile({ tier: 3, tier_bucket: 'zim_personal', country: 'US' }),
    setMarginElibilityDeclaration({ eligible_contract_participant: { declaration: 'disabled', status } }),
  )
  expect(dispatched.filter(({ type }) => type === loadMarginEligibilityDeclaration.type)).toHaveLength(times)
})
