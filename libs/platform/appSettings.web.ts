import type * as native from './appSettings'

export const openAppSettings: typeof native.openAppSettings = undefined
