import { syncStorageService } from '@veltra/framework/storage'

const KEY = 'shouldHideUKRegulatoryBannerAtRoutes'

/** The screens on which the user has closed a notice. */
export const getRoutesFromSyncStorage = (): string[] => {
  try {
    const routes: unknown = JSON.parse(syncStorageService.getString(KEY) ?? '[]')
    return Array.isArray(routes) ? routes : []
  } catch {
    return []
  }
}

export const saveRouteToSyncStorage = (route: string) =>
  syncStorageService.set(KEY, JSON.stringify([...getRoutesFromSyncStorage(), route]))
