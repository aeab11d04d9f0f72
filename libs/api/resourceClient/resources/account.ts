import * as account from '../../operations/account'
import * as devices from '../../operations/devices'
import { anyPayload } from '../../operations/operationsOf'
import * as preferences from '../../operations/preferences'
import * as secondFactors from '../../operations/secondFactors'
import * as stepUp from '../../operations/stepUp'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

export class Account extends resourceOf('account', { ...account, ...secondFactors, ...stepUp }, [
  'createAccountCancel',
  'getAccountBalance',
  'getAccountBalanceV2',
  'getHistoricalAccountBalances',
  'getVendorAccountStatus',
  'getVendorId',
  'updateEmailCancel',
]) {}

export class Challenge extends resourceOf('challenge', secondFactors) {}

export class Credentials extends resourceOf('credentials', {
  createCredentials: row('POST /credentials', { csrf: CsrfContextId.Settingsapi, ...anyPayload }),
  deleteCredentials: row('DELETE /credentials/{id}'),
  listCredentials: row('GET /credentials'),
  readCredentials: row('GET /credentials/{id}'),
  updateCredentials: row('PUT /credentials/{id}', { csrf: CsrfContextId.Settingsapi, ...anyPayload }),
}) {}

export class Csrf extends resourceOf('csrf', {
  getCsrfToken: row('GET /csrf/{contextId}'),
}) {}

export class Devices extends resourceOf('devices', devices, ['revokeAllDevices']) {}

export class Preferences extends resourceOf('preferences', preferences, [
  'deletePreferences',
  'getPreferences',
]) {}

export class Users extends resourceOf('users', {
  getUserToken: row('POST /users/token', { csrf: CsrfContextId.Subaccounts, ...anyPayload }),
}) {}

export class Vip extends resourceOf('vip', account) {}
