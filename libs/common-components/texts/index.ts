/*
 * Registers the English texts under `shared` for the module `commonComponents`.
 */
import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

moduleManager.defineModule('commonComponents', () => ({ translations: { en: { shared: en } } }))
