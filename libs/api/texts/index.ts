import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

/** What goes wrong, in words that help. */
moduleManager.defineModule('api', () => ({ translations: { en: { shared: en } } }))
