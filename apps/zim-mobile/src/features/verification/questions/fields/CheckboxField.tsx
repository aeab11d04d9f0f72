import type { ReactNode } from 'react'
import { Checkbox } from '@veltra/design/checkbox'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Constant } from '@veltra/onboarding/kyc/fields'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface CheckboxFieldProps extends FieldPlace {
  /** What the user agrees to. */
  children?: ReactNode
  accessibilityLabel?: string
  checked: boolean
  /** The answer once the box is ticked. */
  checkedValue: Constant
  onChange?: (fieldKey: string, isTicked: boolean) => void
  testID?: string
}

export const CheckboxField = ({
  children,
  accessibilityLabel,
  checked,
  checkedValue,
  onChange,
  testID,
  ...place
}: CheckboxFieldProps) => {
  const store = useKycAnswer(place)
  const change = (isTicked: boolean) => {
    onChange?.(place.fieldKey, isTicked)
    store({ type: 'checkbox', const: isTicked ? checkedValue : null })
  }
  const isText = typeof children === 'string'
  return (
    <Layout horizontal align="center" gap={4}>
      <Checkbox
        size="lg"
        testID={testID}
        accessibilityLabel={accessibilityLabel ?? (isText ? children : undefined)}
        selected={checked}
        onPress={change}
      />
      <Layout flex>
        {isText ? (
          <Text type="caption1" tone="neutral" onPress={() => change(!checked)}>
            {children}
          </Text>
        ) : (
          children
        )}
      </Layout>
    </Layout>
  )
}
