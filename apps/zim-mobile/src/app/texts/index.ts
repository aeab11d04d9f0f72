import en from './en.json'

export const texts = { en }
