import { Checkbox } from '@veltra/design/checkbox'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface HoldWarningCheckboxProps {
  selected: boolean
  onChange: (selected: boolean) => void
  label: string
  /** Of the link that ends the text. */
  ctaLabel: string
  onLearnMorePress: () => void
}

/** By this the user says that they know for how long the money stays in the account. */
export const HoldWarningCheckbox = ({
  selected,
  onChange,
  label,
  ctaLabel,
  onLearnMorePress,
}: HoldWarningCheckboxProps) => (
  <Layout horizontal align="center" gap={5}>
    <Checkbox
      testID="HoldWarningCheckbox"
      accessibilityLabel={label}
      selected={selected}
      onPress={onChange}
    />
    <Layout flex>
      <Text type="body2" onPress={() => onChange(!selected)}>
        {`${label} `}
        <Text type="body2" tone="brand" accessibilityRole="link" onPress={onLearnMorePress}>
          {ctaLabel}
        </Text>
      </Text>
    </Layout>
  </Layout>
)
