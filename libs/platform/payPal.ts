import { NativeModules } from 'react-native'
import { createLocalPayPal } from './localPayPal'
import type { PayPalKit } from './payPalKit'

/** Links PayPal accounts. Builds without the native module have the stand-in. */
export const payPal: PayPalKit = NativeModules.VeltraPayPal ?? createLocalPayPal()
