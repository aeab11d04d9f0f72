import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

/** The words for alerts that several features use. */
moduleManager.defineModule('notifications', () => ({ translations: { en: { shared: en } } }))
