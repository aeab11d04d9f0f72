import { pick } from 'es-toolkit/object'
import { parseRecord, versionOf } from './sharedRecord'
import { tabStorageService, type AsyncStorage } from './storage'
import { storedSession } from './storedSession'

/**
 * A reload brings back what was typed in this tab, not what another has typed since. What was left there by another user
 * counts no more.
 */
export const keepDrafts = (storage: AsyncStorage, fields: readonly string[]): AsyncStorage => ({
  getItem: async key => {
    const text = await storage.getItem(key)
    const shared = parseRecord(text)
    const { session, ...own } = parseRecord(await tabStorageService.getItem(key))
    const isOwn = session === storedSession.getMark() && versionOf(own) === versionOf(shared)
    return isOwn ? JSON.stringify({ ...shared, ...own }) : text
  },
  setItem: async (key, text) => {
    const own = { ...pick(parseRecord(text), [...fields, '_persist']), session: storedSession.getMark() }
    // A full device refuses it; what all tabs share may still fit.
    await tabStorageService.setItem(key, JSON.stringify(own)).catch(() => undefined)
    await storage.setItem(key, text)
  },
  removeItem: async key => {
    await tabStorageService.removeItem(key)
    await storage.removeItem(key)
  },
})
