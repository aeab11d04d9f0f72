import { NativeEventEmitter, NativeModules } from 'react-native'
import { createLocalPlaidLink } from './localPlaidLink'
import type { PlaidLinkKit } from './plaidLinkKit'

const native = NativeModules.PlaidLinkModule

/** Builds without the native module have the stand-in. */
export const plaidLinkModule: PlaidLinkKit = native
  ? {
      open: configuration => native.open(configuration),
      onEvent: listener => void new NativeEventEmitter(native).addListener('PlaidEvent', listener),
    }
  : createLocalPlaidLink()
