import { CsrfContextId } from '../CsrfContextId'
import type { TfaId, TfaMethod } from '../enumerations'
import type { HeaderRecord } from '../headers'
import type { ProofOfWork } from './accountRecords'
import { anyPayload, operationsOf, outlivesSession, shape } from './operationsOf'
import type {
  CreateTfaResult,
  NewTwoFactorConfiguration,
  SignInSecondFactor,
  StepUp,
  TfaChallenge,
  TwoFactorConfigurations,
  WebauthnChallenge,
} from './secondFactorRecords'

const operation = operationsOf('account')
const signInOperation = operationsOf('account', outlivesSession)
const { SECURITYTFA } = CsrfContextId

// At the sign-in

/** Asks which second factor the sign-in needs. */
export const getTfaUsernamePassword = signInOperation(
  'getTfaUsernamePassword',
  'POST /account/settings/tfa',
  {
    payload: shape<{ username: string; password: string }>,
    headers: shape<ProofOfWork>,
    result: shape<SignInSecondFactor>,
  },
)
export const bypassTwoFactor = signInOperation('bypassTwoFactor', 'POST /account/tfa/bypass', {
  ...anyPayload,
  headers: shape<HeaderRecord>,
})
export const createTfaChallenge = operation('createTfaChallenge', 'POST /challenge/tfa/account/{id}', {
  path: shape<{ id: TfaId }>,
  result: shape<TfaChallenge>,
})
export const getAccountSecretKeyInfo = operation('getAccountSecretKeyInfo', 'POST /account/tfa/master', {
  payload: shape<{ code: string }>,
  headers: shape<ProofOfWork>,
})

// Any number of second factors, by what they are for

export const listTwoFactorConfigurations = operation(
  'listTwoFactorConfigurations',
  'GET /account/settings/mfa',
  {
    result: shape<TwoFactorConfigurations>,
    lists: { main: ['id', 'type'] },
  },
)
export const listTwoFactorConfigurationsCacheKeys = listTwoFactorConfigurations.cacheKeys
export const getTwoFactorConfigurations = operation(
  'getTwoFactorConfigurations',
  'GET /account/settings/mfa/{variant}',
  { path: shape<{ variant: TfaId }>, result: shape<{ challenge?: WebauthnChallenge }> },
)
export const getTwoFactorConfigurationsCacheKeys = getTwoFactorConfigurations.cacheKeys
export const createTwoFactorConfiguration = operation(
  'createTwoFactorConfiguration',
  'POST /account/settings/mfa/{variant}',
  {
    csrf: SECURITYTFA,
    path: shape<{ variant: TfaId }>,
    payload: shape<StepUp & { auth: TfaMethod }>,
    result: shape<NewTwoFactorConfiguration>,
  },
)
export const updateTwoFactorConfiguration = operation(
  'updateTwoFactorConfiguration',
  'PATCH /account/settings/mfa/{variant}/{id}',
  {
    csrf: SECURITYTFA,
    path: shape<{ variant: TfaId }>,
    payload: shape<StepUp & { description?: string }>,
  },
)
export const removeTwoFactorConfiguration = operation(
  'removeTwoFactorConfiguration',
  'DELETE /account/settings/mfa/{variant}/{id}',
  { csrf: SECURITYTFA, path: shape<{ variant: TfaId }>, payload: shape<StepUp> },
)

// One second factor for each purpose

export const getAccountTfa = operation('getAccountTfa', 'GET /account/settings/tfa/account/{id}', {
  path: shape<{ id: TfaId }>,
})
export const getAccountTfaCacheKeys = getAccountTfa.cacheKeys
export const createAccountTfa = operation('createAccountTfa', 'POST /account/settings/tfa/account/{id}', {
  csrf: SECURITYTFA,
  path: shape<{ id: TfaId }>,
  payload: shape<StepUp & { auth: TfaMethod }>,
  result: shape<CreateTfaResult>,
})
export const confirmAccountTfa = operation('confirmAccountTfa', 'PUT /account/settings/tfa/account/{id}', {
  csrf: SECURITYTFA,
  path: shape<{ id: TfaId }>,
  payload: shape<StepUp & { code: string; description?: string }>,
})
export const deleteAccountTfa = operation('deleteAccountTfa', 'DELETE /account/settings/tfa/account/{id}', {
  path: shape<{ id: TfaId }>,
  ...anyPayload,
})
export const cancelTfa = operation('cancelTfa', 'DELETE /account/settings/tfa')

// The second factor of an API key

export const getApiTfa = operation('getApiTfa', 'GET /account/settings/tfa/api/{id}')
export const createApiTfa = operation('createApiTfa', 'POST /account/settings/tfa/api/{id}', {
  csrf: SECURITYTFA,
  ...anyPayload,
})
export const confirmApiTfa = operation('confirmApiTfa', 'PUT /account/settings/tfa/api/{id}', {
  csrf: SECURITYTFA,
  ...anyPayload,
})
export const deleteApiTfa = operation('deleteApiTfa', 'DELETE /account/settings/tfa/api/{id}')
