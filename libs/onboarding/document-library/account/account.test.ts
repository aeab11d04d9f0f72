import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { readProfile, readSettings, updateProfile } from '@veltra/api/operations/account'
import { queryClient } from '@veltra/api/queryClient'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useAccountProfile, useProfileSettingsProperties } from './hooks'
import { fromVIAAccountProfile, toRawAccountProfileUpdate } from './profile'
import { fromVIAAccountSettings } from './settings'

vi.mock('@veltra/api/operations/account', { spy: true })

it('reads a profile, and leaves out what it doesn’t tell', () => {
  expect(fromVIAAccountProfile({ first_name: 'Ann', province: { id: 0, name: '' } })).toMatchObject({
    firstName: 'Ann',
    createdTime: '',
  })
  expect(fromVIAAccountProfile({ province: { id: 0, name: '' } })).not.toHaveProperty('province')
  expect(
    fromVIAAccountProfile({ province: { id: 7, name: 'Quebec' }, access: { user_kyc: 1 } }),
  ).toMatchObject({
    province: { id: 7, name: 'Quebec' },
    access: { userKyc: 1 },
  })
})

it('reads settings that tell little', () => {
  const settings = { kyc_flags: { is_corporate: true, user_kyc_tier2_fiat_approved: true } }
  expect(fromVIAAccountSettings(settings as never)).toMatchObject({
    kycFlags: { isCorporate: true, fiatApproved: true },
    emailUpdate: {},
    pgpKey: '',
    userType: 'exchange',
  })
})

it.each([
  [
    { firstName: 'Ann', phone: '+1' },
    { first_name: 'Ann', phone: '+1', phone_type: 'M' },
  ],
  [{ ssn: '078-05-1120' }, { ssn: '078-05-1120', government_id: 'ssn' }],
  [{ ssn: '000-05-1120', address2: '' }, { address2: '' }],
  [{ partialGovtId: '1120', dob: null }, { partial_govtid: '1120' }],
])('sends of the change %j', (update, body) => expect(toRawAccountProfileUpdate(update)).toEqual(body))

it('changes a profile together with its names, and shows the new one', async () => {
  vi.mocked(readProfile).mockResolvedValue({ data: { result: { first_name: 'Ann' } } } as never)
  vi.mocked(updateProfile).mockResolvedValue({
    data: { result: { first_name: 'Ann', city: 'Bern' } },
  } as never)
  const { wrapper } = setUpApp()
  const options = { readTransform: fromVIAAccountProfile, updateTransform: toRawAccountProfileUpdate }
  const { result } = renderHook(() => useAccountProfile(options), { wrapper })
  await expect(result.current.updateAccountProfile({ city: 'Bern' })).rejects.toThrow(
    'not loaded before update',
  )

  await waitFor(() => expect(result.current.accountProfile).toMatchObject({ firstName: 'Ann' }))
  vi.mocked(readProfile).mockReturnValue(new Promise(() => {}))
  await act(() => result.current.updateAccountProfile({ city: 'Bern' }))
  expect(updateProfile).toHaveBeenCalledExactlyOnceWith({
    payload: { first_name: 'Ann', last_name: '', city: 'Bern' },
  })
  await waitFor(() => expect(result.current.accountProfile?.city).toBe('Bern'))
})

it('waits for profile and settings, but not for those that can’t be loaded', async () => {
  vi.mocked(readProfile).mockResolvedValue({ data: { result: { country: 'DE' } } } as never)
  vi.mocked(readSettings).mockRejectedValue(new Error('Offline'))
  const { wrapper } = setUpApp()
  queryClient.setDefaultOptions({ queries: { retry: false } })
  const { result } = renderHook(() => useProfileSettingsProperties(), { wrapper })
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current).toMatchObject({ country: 'DE', isCorporate: undefined })
})
