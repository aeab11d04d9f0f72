import { apiOverrideEnabledSelector } from '@veltra/api/apiSlice'
import { config } from '@veltra/app-shared/config'
import type { RootState } from '@veltra/framework/state'

/** A build for users that was installed over one for testers still finds what those have stored. */
export const isApiOverrideInForce = (state: RootState) => config.QA_MODE && apiOverrideEnabledSelector(state)
