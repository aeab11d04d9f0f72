import { hasOtherTabs } from '@veltra/platform/otherTabs'
import { createUniqueId } from '@veltra/platform/uniqueId'
import { setEndedElsewhere } from './session'
import { syncStorageService } from './storage'

const KEY = 'sessionOrigin'

const read = () => syncStorageService.getString(KEY)

/** The session that this tab knows of. */
let known = read()

/**
 * Says whether a session is stored on this device, and of which exchange: what is kept of one counts only with this mark.
 * Each session has a mark of its own, and all tabs of a browser share it, as they share the session's cookie.
 */
export const storedSession = {
  /** Keeps the mark of a session that has one already. */
  mark: (origin: string) => {
    if (storedSession.isOf(origin) && read() === known) return
    known = `${origin}#${createUniqueId()}`
    syncStorageService.set(KEY, known)
  },
  /** Another one for each session; nothing where none is stored. */
  getMark: read,
  isThere: () => read() !== undefined,
  isOf: (origin: string) => read()?.split('#')[0] === origin,
  /** Leaves alone what another tab has stored since. */
  unmark: () => {
    if (read() === known) syncStorageService.delete(KEY)
    known = undefined
  },
  /** Clears the storage in which the mark lies, but leaves the mark: without it the session would belong to any exchange. */
  surviveClearing: (clear: () => void) => {
    const mark = read()
    clear()
    if (mark !== undefined) syncStorageService.set(KEY, mark)
  },
  /** Whether somebody has signed in or out in another tab: what this one shows and does is of a user who is gone. */
  isReplaced: () => hasOtherTabs && read() !== known,
}

setEndedElsewhere(storedSession.isReplaced)
