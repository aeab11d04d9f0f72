import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

/** The words for a portfolio of which something is missing, wherever its value shows. */
moduleManager.defineModule('portfolio', () => ({ translations: { en: { shared: en } } }))
