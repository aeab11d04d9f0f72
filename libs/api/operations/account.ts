import { operationsOf } from './operationsOf'

const operation = operationsOf('account')

export const readSettings = operation('readSettings', 'GET /account/settings')
export const readSettingsCacheKeys = readSettings.cacheKeys
