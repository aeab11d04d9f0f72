import { moduleManager } from '@veltra/framework/moduleManager'
import technical from '../technical/texts/en.json'
import en from './en.json'

moduleManager.defineModule('charts', () => ({ translations: { en: { shared: { ...en, ...technical } } } }))
