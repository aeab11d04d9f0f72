import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountProfile, AccountSettings, UserDeclaration } from '@veltra/api/operations/accountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { addLoadingAction, markLoadingFailed } from '@veltra/framework/loading'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { loadAccountProfile, setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { setMarginElibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { renderScreen } from '../../../testing'
import { isAccountDetailsLoading } from '../visibility'
import { AccountDetails } from './screens/AccountDetails'

const show = (profile: Partial<AccountProfile>, declaration?: UserDeclaration, flags = {}) =>
  renderScreen(
    AccountDetails,
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAccountSettings({ username: 'maya', email: 'maya@veltra.com', iiban: 'AA24' } as AccountSettings),
    setAccountProfile({ tier: 3, tier_bucket: 'zim_personal', ...profile }),
    setDocuments(null),
    setFeatureFlags({ enableSelfCertification: true, ...flags }),
    ...(declaration ? [setMarginElibilityDeclaration(declaration)] : []),
  )

const row = (name: RegExp) => screen.queryByRole('button', { name })

type Declared = NonNullable<UserDeclaration['eligible_contract_participant']>['declaration']

const declare = (declaration: Declared, status: string): UserDeclaration => ({
  eligible_contract_participant: { declaration, status },
})

it.each<[string, Partial<AccountProfile>, UserDeclaration, Routes]>([
  ['Not declared', {}, declare('unset', ''), Routes.SubmitMarginEligibilityDeclarationPanel],
  ['Certified', {}, declare('enabled', 'approved'), Routes.MarginEligibilityApprovedPanel],
  ['Ends soon', {}, declare('enabled', 'shutoff-pending'), Routes.MarginEligibilityApprovedPanel],
  ['Not eligible', {}, declare('disabled', 'user-rejected'), Routes.MarginEligibilityRejectedPanel],
  // The exchange has accepted that they decline.
  ['Margin eligibility', {}, declare('disabled', 'approved'), Routes.SubmitMarginEligibilityDeclarationPanel],
  [
    'Certified',
    { tier_bucket: 'incomplete' },
    declare('enabled', 'approved'),
    Routes.NotVerifiedForMarginElibilityPanel,
  ],
])('leads an American who reads "%s" with %j on', (text, profile, declaration, route) => {
  show({ country: 'US', ...profile }, declaration)
  fireEvent.click(row(/^Margin eligibility/)!)
  expect(screen.getByText(text)).toBeTruthy()
  expect(getCurrentRoute()?.name).toBe(route)
})

it('offers no declaration before it is known what was declared', () => {
  show({ country: 'US' })
  expect(screen.getByText('Margin eligibility')).toBeTruthy()
  expect(row(/^Margin eligibility/)).toBeNull()
})

it.each([
  [{ tier: 3 }, true],
  [{ tier: 2 }, false],
])('lets Canadians with %j certify: %s', (profile, isOffered) => {
  const declaration: UserDeclaration = { permitted_client_canada: { declaration: 'unset', status: '' } }
  show({ country: 'CA', ...profile }, declaration, { canadaAcquisitionLimit: true })
  expect(!!row(/^Client certification/)).toBe(isOffered)
  expect(screen.queryByText('Margin eligibility')).toBeNull()
})

it('tells since when somebody is a client, by the month of their own place', () => {
  show({ created_time: Date.UTC(2021, 4, 14, 12) / 1000 })
  expect(screen.getByText('Member since May 2021')).toBeTruthy()
})

it('waits for no load that has failed, though it goes on trying', () => {
  const { store } = show({})
  const isLoadingAfter = (action: Parameters<typeof store.dispatch>[0]) => {
    act(() => void store.dispatch(action))
    return isAccountDetailsLoading(store.getState())
  }
  expect(isLoadingAfter(addLoadingAction(loadAccountProfile.type))).toBe(true)
  expect(isLoadingAfter(markLoadingFailed(loadAccountProfile.type))).toBe(false)
})
