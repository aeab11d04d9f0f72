import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { earnSetListStrategies } from '@veltra/earn/actions'
import { useStakingButton } from '@veltra/earn/useStakingButton'
import type { Action } from '@veltra/framework/createAction'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { setUpApp } from '../../../testing'

const navigate = vi.hoisted(() => vi.fn())
vi.mock('@veltra/navigation/useNavigation', () => ({ useNavigation: () => ({ navigate }) }))
vi.mock('@react-navigation/native', async load => ({
  ...(await load<object>()),
  useIsFocused: () => true,
}))

const VERIFIED: AccountProfile = { country: 'PT', tier_bucket: 'intermediate' }
const LOADED: readonly Action[] = [setDocuments(null)]

it.each<[string, AccountProfile, number, Routes | null, (readonly Action[])?]>([
  ['to staking', VERIFIED, 1, Routes.Staking],
  ['to staking while nobody knows whether the user is verified', VERIFIED, 1, Routes.Staking, []],
  ['nowhere before there is something to earn with', VERIFIED, 0, null],
  ['to the verification, whatever there is', { country: 'PT' }, 0, Routes.StakingAdditionalVerificationPanel],
  ['nowhere in a restricted country', { ...VERIFIED, country: 'US' }, 1, null],
])('leads %s', (_, profile, offers, route, documents = LOADED) => {
  const { wrapper } = setUpApp(
    setCsrfAuth('held'),
    setAuthenticated(true),
    setAccountSettings({} as AccountSettings),
    setAccountProfile(profile),
    ...documents,
    earnSetListStrategies(Array.from({ length: offers }, () => ({ asset: 'DOT' }) as EarnStrategy)),
  )
  const { isVisible, onPress } = renderHook(useStakingButton, { wrapper }).result.current
  expect(isVisible).toBe(route !== null)
  if (!route) return
  onPress()
  expect(navigate).toHaveBeenLastCalledWith(route)
})
