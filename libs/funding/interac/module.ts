import { moduleManager } from '@veltra/framework/moduleManager'
import { interacReducer } from './reducer'
import en from './texts/en.json'

/** Canadian dollars by e-mail, both ways. */
export const interacModuleConfig = moduleManager.defineModule('interac', () => ({
  reducers: { interac: interacReducer },
  laterEffects: async () => (await import('./effects')).interacEffects,
  translations: { en: { shared: en } },
}))
