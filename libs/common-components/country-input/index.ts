export { CountryInput, type CountryInputProps } from './CountryInput'
