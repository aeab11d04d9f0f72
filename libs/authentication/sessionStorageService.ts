import type { AsyncStorage } from '@veltra/framework/storage'
import { sessionService, type SessionService } from './sessionService'

/** Keeps records of the user in the session's metadata: they can be read with the session alone, and go with it. */
export class SessionMetadataStorageService implements AsyncStorage {
  constructor(private readonly session: SessionService) {}

  async getItem(key: string) {
    return (await this.session.getMetadataKey(key)) ?? null
  }

  setItem(key: string, value: string) {
    return this.session.setMetadataKey(key, value)
  }

  removeItem(key: string) {
    return this.session.removeMetadataKey(key)
  }
}

export const sessionStorageService = new SessionMetadataStorageService(sessionService)
