import { deviceStorage, openSyncStore } from '@veltra/platform/storage'

export interface AsyncStorage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** Texts by key; also holds the records of the persisted slices. */
export const asyncStorageService: AsyncStorage = deviceStorage.async

/** For what a reload must not lose, but the next user of a browser must not find. */
export const tabStorageService: AsyncStorage = deviceStorage.tab

type StoredValue = boolean | string | number
const TYPE_MARKS = { boolean: 'b', string: 's', number: 'n' } as const

const read = (key: string, type: keyof typeof TYPE_MARKS) => {
  const stored = deviceStorage.sync.getItem(key)
  return stored?.startsWith(TYPE_MARKS[type]) ? stored.slice(1) : undefined
}

/** Some texts are written through the asynchronous service and must be known while a screen draws. */
const asyncTexts = openSyncStore('async')

/** Small typed values that must be known while a screen draws. A key that holds none, or another type, gives undefined. */
export const syncStorageService = {
  getBoolean: (key: string) => {
    const stored = read(key, 'boolean')
    return stored === undefined ? undefined : stored === 'true'
  },
  getString: (key: string) => read(key, 'string') ?? asyncTexts.getItem(key) ?? undefined,
  getNumber: (key: string) => {
    const stored = read(key, 'number')
    return stored === undefined ? undefined : Number(stored)
  },
  set: (key: string, value: StoredValue) => {
    const type = typeof value as keyof typeof TYPE_MARKS
    deviceStorage.sync.setItem(key, TYPE_MARKS[type] + String(value))
  },
  delete: (key: string) => deviceStorage.sync.removeItem(key),
  /** Leaves the asynchronous storage, and so the persisted slices, alone. */
  clearAll: () => deviceStorage.sync.clear(),
}

/** Storage for records that can be fetched again: when the device is full they are dropped to make room. */
export class CachePurgingAsyncStorage implements AsyncStorage {
  private readonly keys = new Set<string>()

  constructor(private readonly storage: AsyncStorage) {}

  getItem(key: string) {
    this.keys.add(key)
    return this.storage.getItem(key)
  }

  async setItem(key: string, value: string) {
    this.keys.add(key)
    try {
      await this.storage.setItem(key, value)
    } catch {
      await Promise.all([...this.keys].map(other => this.storage.removeItem(other)))
      await this.storage.setItem(key, value)
    }
  }

  removeItem(key: string) {
    return this.storage.removeItem(key)
  }
}

export const cachePurgingStorageService = new CachePurgingAsyncStorage(asyncStorageService)
