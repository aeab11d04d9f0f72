import type { CsrfContextId } from '../CsrfContextId'
import type { RequestDefaults } from '../csrf'
import type { SegmentationRecord } from '../encodeSegmentationHeader'
import type { WarningOptions } from '../reply'

/** What all operations share. */
export interface VwebRequestConfig {
  /** The API's origin; the empty text is the app's own. */
  readonly domain: string
  readonly segmentation: SegmentationRecord
  readonly requestDefaults?: RequestDefaults
  /** The session's value with which CSRF tokens are asked for, once the user has signed in. */
  readonly csrf?: { readonly auth?: string | null }
  /** Whether the session is still that of the user who is on the screen. */
  readonly isSameUser?: () => Promise<boolean>
  readonly errors?: WarningOptions
}

/** What one request sets for itself. */
export interface RequestConfig {
  basePath: string
  csrf?: { contextId?: CsrfContextId; auth?: string | null }
  /** A request on behalf of a feature names the feature alone. */
  segmentation?: Partial<SegmentationRecord>
  errors?: WarningOptions
}

let current: VwebRequestConfig | undefined

export const getVwebRequestConfig = () => current

/** Replaces the whole configuration. To change one member, set a copy of the present one. */
export const setVwebRequestConfig = ({ config }: { config: VwebRequestConfig }) => {
  current = config
}

/** Does nothing when another value is held by now, as after a sign-out. */
export const replaceCsrfAuth = (outdated: string, auth: string) => {
  if (current?.csrf?.auth === outdated) current = { ...current, csrf: { auth } }
}

export type ConfigOptions = ReturnType<typeof getConfigOptions>

export const getConfigOptions = (config: VwebRequestConfig, request: RequestConfig) => ({
  domain: config.domain,
  basePath: request.basePath,
  csrf: { contextId: request.csrf?.contextId, auth: request.csrf?.auth ?? config.csrf?.auth },
  segmentation: { ...config.segmentation, ...request.segmentation },
  isSameUser: config.isSameUser,
  errors: request.errors ?? config.errors,
})
