import { randomFillSync } from 'node:crypto'
import { NativeModule, SharedObject } from './expoGlobal'
import { ExpoFetchModule } from './http'

/** What the user has said about notifications, and says when the system asks. */
export const notificationAnswers = {
  now: { granted: false, canAskAgain: false },
  next: { granted: true, canAskAgain: true },
}

/** Hands a notification that the app shows itself back to it, as the system does while the app is in front. */
const showNotification = async (identifier: string, content: object, trigger: object | null) => {
  const notification = { date: Date.now(), request: { identifier, content, trigger } }
  globalThis.expo.modules.ExpoNotificationsEmitter?.emit('onDidReceiveNotification', notification)
  return identifier
}

const ALLOWED = { status: 'granted', granted: true, canAskAgain: true }

const CACHE = 'file:///cache'

/** What the camera and the pickers have left on the phone, by its address. At first there is something of an earlier run. */
export const files = new Set([`${CACHE}/Camera/earlier.jpg`])

const leaveFile = (folder: string, name: string) => {
  const uri = `${CACHE}/${folder}/${files.size}/${name}`
  files.add(uri)
  return { uri, name }
}

class StoredFile {
  constructor(readonly uri: string) {}
  validatePath() {
    // Any will do.
  }
  get exists() {
    return files.has(this.uri)
  }
  delete() {
    files.delete(this.uri)
  }
}

class StoredFolder extends StoredFile {
  private get files() {
    return [...files].filter(uri => uri.startsWith(`${this.uri}/`))
  }
  override get exists() {
    return this.files.length > 0
  }
  override delete() {
    this.files.forEach(uri => files.delete(uri))
  }
}

/** What a camera can do on the screen, by the name of its view. */
const Camera = {
  takePicture: async () => ({ ...leaveFile('Camera', 'picture.jpg'), width: 3000, height: 4000 }),
  pausePreview: async () => undefined,
  resumePreview: async () => undefined,
}

/** What was copied last. */
export const clipboard = { text: '' }

const secrets = new Map<string, string>()

/** What Expo's packages ask of their native side, by the name of the module. */
const MODULES: Readonly<Record<string, object>> = {
  ExpoCamera: {
    ViewPrototypes: { ExpoCamera: Camera },
    getCameraPermissionsAsync: async () => ALLOWED,
  },
  ExpoClipboard: {
    getStringAsync: async () => clipboard.text,
    hasStringAsync: async () => !!clipboard.text,
    setStringAsync: async (text: string) => !!(clipboard.text = text),
  },
  ExpoCrypto: { getRandomValues: randomFillSync },
  ExpoDevice: { platformApiLevel: 34 },
  ExpoDocumentPicker: {
    getDocumentAsync: async () => ({
      assets: [{ ...leaveFile('DocumentPicker', 'bill.pdf'), mimeType: 'application/pdf' }],
    }),
  },
  ExpoFetchModule,
  ExpoLocalAuthentication: { getEnrolledLevelAsync: async () => 0 },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }] },
  ExpoNavigationBar: { setStyle: () => undefined },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: async () => notificationAnswers.now,
    requestPermissionsAsync: async () => (notificationAnswers.now = notificationAnswers.next),
  },
  ExpoNotificationScheduler: { scheduleNotificationAsync: showNotification },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
    setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  },
  ExpoSplashScreen: {
    setOptions: () => undefined,
    preventAutoHideAsync: async () => true,
    hide: () => undefined,
  },
  FileSystem: { cacheDirectory: CACHE, FileSystemFile: StoredFile, FileSystemDirectory: StoredFolder },
  ExponentAccelerometer: { setUpdateInterval: () => undefined },
}

/** What nothing is known of can be loaded, and its commands succeed without an answer. */
const guess = (name: string) => {
  if (name.endsWith('Async')) return async () => undefined
  return /^[A-Z][a-z]/.test(name) ? class extends SharedObject {} : undefined
}

const createModule = (name: string) =>
  new Proxy(Object.assign(new NativeModule(), { __expo_module_name__: name }, MODULES[name]), {
    get: (module, key) => Reflect.get(module, key) ?? guess(String(key)),
  })

/** This one tells an app of its own from one that runs in Expo's. */
const ABSENT = 'ExpoGo'

globalThis.expo.modules = new Proxy<Record<string, object>>(
  {},
  {
    get: (modules, name: string) => (name === ABSENT ? undefined : (modules[name] ??= createModule(name))),
  },
)
