/*
 * Joins the country hook to a dropdown field. What the hook returns is spread last and wins over
 * the caller's props, except `autoCorrect`, which comes first so that a caller can override it.
 */
import {
  useCountryInput,
  type CountryInputProps as CountryChoice,
} from '@veltra/app-shared/intl/countries/useCountryInput'
import { DropdownInput, type DropdownInputProps } from '../dropdown-input'

export type CountryInputProps = CountryChoice &
  Omit<DropdownInputProps, 'options' | 'onSelect' | 'value' | 'onChange' | 'onChangeText'>

/** Finds a country by typing its name. */
export const CountryInput = ({ countryCode, exclusions, onChange, ...props }: CountryInputProps) => {
  const { autoCorrect, ...field } = useCountryInput({ countryCode, exclusions, onChange })
  return <DropdownInput autoCorrect={autoCorrect} {...props} {...field} />
}
