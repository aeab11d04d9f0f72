import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import { hashIdentifier } from '@veltra/app-shared/hashIdentifier'
import { buildConfig } from '@veltra/framework/buildConfig'

/** By which outside services know the user, and the app knows them again. */
export const getUserHash = ({ username }: Pick<AccountSettings, 'username'>) =>
  hashIdentifier(username, buildConfig.UID_SALT)
