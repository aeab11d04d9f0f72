import { isListOf, isText } from '@veltra/framework/kinds'
import { createStoredJson } from '@veltra/framework/storedJson'

const stored = createStoredJson<string[]>('shouldHideUKRegulatoryBannerAtRoutes', isListOf(isText), [])

/** The screens on which the user has closed a notice. */
export const getRoutesFromSyncStorage = () => stored.read()

export const saveRouteToSyncStorage = (route: string) => stored.write([...stored.read(), route])
