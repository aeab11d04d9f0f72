import { CsrfContextId } from '../CsrfContextId'
import type { SessionType } from '../enumerations'
import type { HeaderRecord } from '../headers'
import type {
  AccountBalance,
  AccountProfile,
  AccountSettings,
  BalanceHistory,
  BalanceHistoryQuery,
  NewAccount,
  PasswordReset,
  ProofOfWork,
  UserDeclaration,
} from './accountRecords'
import { anyPayload, anyQuery, operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('account')
const signInOperation = operationsOf('account', outlivesSession)
const { SETTINGSACCOUNT } = CsrfContextId

const settingsChange = { csrf: SETTINGSACCOUNT, ...anyPayload }

// Before and at the first sign-in

export const createAccount = signInOperation('createAccount', 'POST /account', {
  payload: shape<NewAccount>,
  headers: shape<ProofOfWork>,
  result: shape<{ username_exists?: boolean; alternative_usernames?: string[] }>,
})
/** Signs the new user in, too. */
export const activateAccount = signInOperation('activateAccount', 'PUT /account', {
  payload: shape<{ code: string; device_name: string; session_type: SessionType }>,
  headers: shape<ProofOfWork>,
})
export const createAccountCancel = signInOperation('createAccountCancel', 'DELETE /account', anyQuery)
export const getUsernameByEmail = signInOperation('getUsernameByEmail', 'POST /account/username-by-email', {
  payload: shape<{ email: string }>,
  headers: shape<ProofOfWork>,
})
export const getOnboardingMetadata = signInOperation('getOnboardingMetadata', 'GET /meta/onboarding')

// Password

export const beginResetPassword = signInOperation('beginResetPassword', 'POST /account/password/reset', {
  /** Accounts that have a user name are found by both. */
  payload: shape<{ email: string; username?: string }>,
  headers: shape<ProofOfWork>,
})
export const beginResetPasswordCacheKeys = beginResetPassword.cacheKeys
export const resetPasswordCheck = signInOperation(
  'resetPasswordCheck',
  'POST /account/password/reset/check',
  {
    ...anyPayload,
    headers: shape<HeaderRecord>,
  },
)
export const resetPassword = signInOperation('resetPassword', 'PUT /account/password/reset', {
  payload: shape<PasswordReset>,
})
export const changePassword = operation('changePassword', 'PUT /account/password', {
  csrf: SETTINGSACCOUNT,
  payload: shape<{ current_password: string; password: string; confirm_password: string }>,
})

// Profile

export const readProfile = operation('readProfile', 'GET /account/profile', { result: shape<AccountProfile> })
export const updateProfile = operation('updateProfile', 'PUT /account/profile', settingsChange)
export const autofillProfilePlaid = operation(
  'autofillProfilePlaid',
  'POST /account/profile/autofill/plaid',
  anyPayload,
)
export const convertToCorporate = operation(
  'convertToCorporate',
  'POST /account/profile/convert-to-corporate',
  { csrf: SETTINGSACCOUNT },
)
export const readTier4Individual = operation('readTier4Individual', 'GET /account/profile/tier4-individual')
export const completeTier4Individual = operation(
  'completeTier4Individual',
  'POST /account/profile/tier4-individual',
  settingsChange,
)
export const readTier4Corporate = operation('readTier4Corporate', 'GET /account/profile/tier4-corporate')
export const completeTier4Corporate = operation(
  'completeTier4Corporate',
  'POST /account/profile/tier4-corporate',
  settingsChange,
)
/** Keeps the answers so far. */
export const wipTier4Corporate = operation(
  'wipTier4Corporate',
  'PATCH /account/profile/tier4-corporate',
  settingsChange,
)
export const getUserDeclaration = operation('getUserDeclaration', 'GET /account/declaration', {
  result: shape<UserDeclaration>,
})
export const createUserDeclaration = operation(
  'createUserDeclaration',
  'POST /account/declaration',
  settingsChange,
)

// Settings

export const readSettings = operation('readSettings', 'GET /account/settings', {
  result: shape<AccountSettings>,
})
export const readSettingsCacheKeys = readSettings.cacheKeys
export const updateSettings = operation('updateSettings', 'PUT /account/settings', settingsChange)
export const updateSettingsLock = operation(
  'updateSettingsLock',
  'POST /account/settings/lock',
  settingsChange,
)
export const removeSettingsLock = operation(
  'removeSettingsLock',
  'POST /account/settings/unlock',
  settingsChange,
)
export const getTermsOfService = operation('getTermsOfService', 'GET /account/settings/tos')
export const updateTermsOfService = operation(
  'updateTermsOfService',
  'PUT /account/settings/tos',
  settingsChange,
)
export const updateEmail = operation('updateEmail', 'PUT /account/settings/email', settingsChange)
export const updateEmailConfirm = operation(
  'updateEmailConfirm',
  'PUT /account/settings/email/confirm',
  settingsChange,
)
export const updateEmailResend = operation('updateEmailResend', 'POST /account/settings/email/confirm', {
  csrf: SETTINGSACCOUNT,
})
export const updateEmailCancel = operation('updateEmailCancel', 'DELETE /account/settings/email/confirm')

// State and balances

export const getAccountStatus = operation('getAccountStatus', 'GET /account/status')
export const getAccountBalance = operation('getAccountBalance', 'GET /account/balance', {
  result: shape<AccountBalance[]>,
  lists: { '': ['asset', 'balance'] },
})
export const getAccountBalanceV2 = operation('getAccountBalanceV2', 'GET /account/v2/balance')
export const getHistoricalAccountBalances = operation(
  'getHistoricalAccountBalances',
  'GET /account/balance/history',
  {
    query: shape<Partial<BalanceHistoryQuery>>,
    result: shape<BalanceHistory>,
    lists: {
      historical_balances_per_asset_category: ['historical_balances'],
      historical_balances_per_asset: ['asset.name', 'historical_balances'],
      historical_pnl_per_account_type: ['historical_pnl'],
    },
  },
)
export const getCreditLines = operation('getCreditLines', 'GET /vip/creditlines')
export const getVipAccountManagers = operation('getVipAccountManagers', 'GET /vip/managers')
export const getVipUsage = operation('getVipUsage', 'GET /vip/usage')

// Outside services that know the account

/** The fraud-risk telemetry's id of the account. */
export const getVendorId = operation('getVendorId', 'GET /account/vendor/id', {
  query: shape<{ type: 'sardine' }>,
  result: shape<{ vendor_id: string }>,
})
export const getVendorIdCacheKeys = getVendorId.cacheKeys
export const getVendorAccountStatus = operation('getVendorAccountStatus', 'GET /account/vendor/status')
export const registerVendorAccount = operation(
  'registerVendorAccount',
  'POST /account/vendor/register',
  anyPayload,
)
/** The exchange spells this one its own way. */
export const getAu10TixToken = operation('getAu10tixToken', 'GET /account/au10tix-token')
