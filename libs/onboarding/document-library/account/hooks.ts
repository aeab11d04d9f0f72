// Part of the package's interface; the app's own screens don't call these.

import { useQuery, useQueryClient } from '@tanstack/react-query'
import { readProfile, readSettings, updateProfile } from '@veltra/api/operations/account'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { Envelope } from '@veltra/api/reply'
import { queryOf } from '@veltra/api/queryOf'
import { fromVIAAccountProfile, type ProfileUpdate } from './profile'
import { fromVIAAccountSettings } from './settings'

interface ProfileOptions<Profile> {
  readTransform: (profile: AccountProfile) => Profile
  updateTransform?: (update: ProfileUpdate) => object
  /** How long the cache may answer, in milliseconds. */
  staleTime?: number
}

/** The user's profile in the caller's form, and the way to change it. */
export const useAccountProfile = <Profile extends { firstName?: unknown; lastName?: unknown }>({
  readTransform,
  updateTransform = update => update,
  ...cacheSettings
}: ProfileOptions<Profile>) => {
  const client = useQueryClient()
  const query = queryOf(readProfile)
  const { data, error } = useQuery({ ...query, ...cacheSettings })
  const accountProfile = data && readTransform(data)
  const mutate = (profile: AccountProfile) =>
    client.setQueryData<Envelope<AccountProfile>>(query.queryKey, { result: profile })

  const updateAccountProfile = async (update: ProfileUpdate) => {
    if (!accountProfile) throw new Error('Account profile not loaded before update.')
    const { firstName = '', lastName = '' } = accountProfile
    const reply = await updateProfile({ payload: updateTransform({ firstName, lastName, ...update }) })
    const profile = reply.data.result as AccountProfile
    mutate(profile)
    for (const operation of [readProfile, readSettings])
      void client.invalidateQueries({ queryKey: operation.cacheKeys() })
    return readTransform(profile)
  }
  return { accountProfile, isLoading: !data && !error, error, updateAccountProfile, mutate }
}

/** The user's settings in the caller's form. */
export const useAccountSettings = <Settings>(readTransform: (settings: AccountSettings) => Settings) => {
  const client = useQueryClient()
  const query = queryOf(readSettings)
  const { data, error } = useQuery(query)
  const mutate = (settings: AccountSettings) =>
    client.setQueryData<Envelope<AccountSettings>>(query.queryKey, { result: settings })
  return { accountSettings: data && readTransform(data), isLoading: !data && !error, error, mutate }
}

/** Whose documents these are. What can't be loaded is missing then, and keeps nobody waiting. */
export const useProfileSettingsProperties = (country?: string) => {
  const profile = useAccountProfile({ readTransform: fromVIAAccountProfile })
  const settings = useAccountSettings(fromVIAAccountSettings)
  return {
    accountProfile: profile.accountProfile,
    country: country ?? profile.accountProfile?.country,
    isCorporate: settings.accountSettings?.kycFlags.isCorporate,
    isLoading: profile.isLoading || settings.isLoading,
  }
}
