/*
 * Registers the web-socket effects under a module name; their code is imported only when
 * `laterEffects` is called.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import './configuration'

moduleManager.defineModule('webSocketEffects', () => ({
  laterEffects: async () => (await import('./effects')).webSocketEffects,
}))
