import { moduleManager } from '@veltra/framework/moduleManager'
import en from './en.json'

moduleManager.defineModule('charts', () => ({ translations: { en: { shared: en } } }))
