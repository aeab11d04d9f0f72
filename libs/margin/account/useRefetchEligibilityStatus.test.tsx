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

const declare = (status: string) =>
  setMarginElibilityDeclaration({ eligible_contract_participant: { declaration: 'disabled', status } })

it.each([
  ['pending', [declare('pending')], 1],
  ['rejected', [declare('rejected')], 0],
  ['not known', [], 1],
])('asks how a declaration stands that is %s', (_status, declared, times) => {
  const { dispatched } = renderScreen(
    Screen,
    setAccountProfile({ tier: 3, tier_bucket: 'zim_personal', country: 'US' }),
    ...declared,
  )
  expect(dispatched.filter(({ type }) => type === loadMarginEligibilityDeclaration.type)).toHaveLength(times)
})
