export { keychainSecrets as overrideSecrets } from '@veltra/platform/keychain'
