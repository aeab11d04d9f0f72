import { moduleManager } from '@veltra/framework/moduleManager'
import { payPalReducer } from './reducer'
import en from './texts/en.json'

export const payPalModuleConfig = moduleManager.defineModule('payPal', () => ({
  reducers: { payPal: payPalReducer },
  laterEffects: async () => (await import('./effects')).payPalEffects,
  translations: { en: { shared: en } },
}))
