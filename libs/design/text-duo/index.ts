export type { TextDuoTone } from './useTextStyle'
export { ZimTextDuo, type ZimTextDuoProps } from './ZimTextDuo'
