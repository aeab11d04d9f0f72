import { useSelector } from 'react-redux'
import { numberLocaleSelector } from './selectors'
import { getNumberShape } from './numberShape'

export const useDecimalSeparator = () => getNumberShape(useSelector(numberLocaleSelector)).decimalSeparator

/** Reads what the user typed in any locale as a decimal with a point. */
export const readTypedDecimal = (text: string) => {
  const typed = text.replace(/[^\d.,-]/g, '').replaceAll(',', '.')
  return typed === '.' ? '0.' : typed
}

/** Lets an input show and take decimals as the user's locale writes them, while its owner knows only the point. */
export const useLocaleNumericInput = (
  value: string | undefined,
  onChange?: (value: string) => void,
): [shown: string, onChangeText: (text: string) => void] => {
  const separator = useDecimalSeparator()
  return [(value ?? '').replaceAll('.', separator), text => onChange?.(readTypedDecimal(text))]
}
