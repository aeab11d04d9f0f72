import { asyncStorageService, type AsyncStorage } from '@veltra/framework/storage'
import type { ApiOverride } from './actions/override'
import { overrideSecrets } from './overrideSecrets'

const SECRET_KEY = 'api-override-secret'

type SecretStorage = Pick<AsyncStorage, 'getItem' | 'setItem' | 'removeItem'>
/** Each field of a persisted slice is a text of its own. */
type StoredSlice = { override?: string }

/**
 * Keeps the access secret of the override in the keychain, and the rest of the slice in the plain storage. The slice is
 * there for everybody, the secret only for testers: a keychain that fails costs no more than the secret.
 */
export const createOverrideStorage = (
  storage: AsyncStorage = asyncStorageService,
  secrets: SecretStorage = overrideSecrets,
): AsyncStorage => ({
  async getItem(key) {
    const [text, cfSecret] = await Promise.all([
      storage.getItem(key),
      secrets.getItem(SECRET_KEY).catch(() => null),
    ])
    if (text === null || cfSecret === null) return text
    const slice = JSON.parse(text) as StoredSlice
    const override = JSON.parse(slice.override ?? '{}') as ApiOverride
    return JSON.stringify({ ...slice, override: JSON.stringify({ ...override, cfSecret }) })
  },
  async setItem(key, text) {
    const slice = JSON.parse(text) as StoredSlice
    if (slice.override === undefined) return storage.setItem(key, text)
    const { cfSecret, ...override } = JSON.parse(slice.override) as ApiOverride
    const kept = cfSecret ? secrets.setItem(SECRET_KEY, cfSecret) : secrets.removeItem(SECRET_KEY)
    await kept.catch(() => undefined)
    return storage.setItem(key, JSON.stringify({ ...slice, override: JSON.stringify(override) }))
  },
  async removeItem(key) {
    await Promise.all([storage.removeItem(key), secrets.removeItem(SECRET_KEY)])
  },
})
