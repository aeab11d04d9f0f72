/*
 * Defines the notifications module with its reducer and English texts, and imports the effects
 * only when laterEffects is called.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import { notificationsReducer } from './permission/reducer'
import en from './texts/en.json'

moduleManager.defineModule('notifications', () => ({
  reducers: { notifications: notificationsReducer },
  laterEffects: async () => (await import('./permission/effects')).notificationEffects,
  translations: { en: { shared: en } },
}))
