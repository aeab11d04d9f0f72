import en from './en.json'

export const authLanguages = { en: { shared: en } }
