import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

/** The words for orders that several features use. */
moduleManager.defineModule('orders', () => ({ translations: { en: { shared: en } } }))
