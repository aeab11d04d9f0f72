import { StyleSheet, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { spacing } from '@veltra/design/tokens/metrics'
import { useLocaleNumberValueInput } from '@veltra/order-form/inputs'
import type { useAlertPrice } from '../hooks/useAlertPrice'

interface PriceInputProps extends TextInputProps {
  alertPrice: ReturnType<typeof useAlertPrice>
}

/** The price that sets an alert off, with steps away from it. */
export const PriceInput = ({ alertPrice, readOnly, ...props }: PriceInputProps) => {
  const { price, decimals, change, step, isValid } = alertPrice
  const [text, onChange] = useLocaleNumberValueInput(price, change, decimals)
  const button = { size: 'sm', emphasis: 'medium', tone: 'neutral', disabled: !isValid || readOnly } as const
  return (
    <TextInput
      {...props}
      accessibilityLabel="Price input"
      keyboardType="decimal-pad"
      readOnly={readOnly}
      value={text}
      onChange={onChange}
      addon={
        <View style={styles.steps}>
          <Button {...button} text="-5%" onPress={() => step('decrease')} />
          <Button {...button} text="+5%" onPress={() => step('increase')} />
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({ steps: { flexDirection: 'row', gap: spacing[2] } })
