/*
 * Gathers the effects of sign-in, session, device approval and passwords in one list, which
 * `index.ts` imports on demand.
 */
import type { Effect } from '@veltra/framework/effects'
import {
  approveDeviceLongToken$,
  checkDeviceApproval$,
  checkDeviceApprovalLoop$,
  tellDeviceApproved$,
} from './deviceApproval.effects'
import { changePassword$, resetPassword$ } from './password.effects'
import {
  authenticated$,
  extendSession$,
  extendSessionOnAppActive$,
  extendSessionOnRestore$,
  unauthenticated$,
} from './session.effects'
import { endLeftSessions$, login$, logout$, logoutAll$ } from './signIn.effects'

/**
 * `checkDeviceApprovalLoop$` merely emits `checkDeviceApproval`; without `checkDeviceApproval$` in
 * the list, its ticks would ask nothing.
 */
export const authEffects: readonly Effect[] = [
  authenticated$,
  login$,
  logout$,
  logoutAll$,
  extendSession$,
  extendSessionOnAppActive$,
  extendSessionOnRestore$,
  unauthenticated$,
  approveDeviceLongToken$,
  checkDeviceApproval$,
  checkDeviceApprovalLoop$,
  tellDeviceApproved$,
  resetPassword$,
  changePassword$,
  endLeftSessions$,
]
