import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Button } from '@veltra/design/button'

interface DebugRowProps {
  label: string
  /** A fact, or what can be done about it. */
  value: boolean | { text: string; onPress: () => void }
}

export const DebugRow = ({ label, value }: DebugRowProps) => (
  <HorizontalInfoRow
    left={label}
    right={
      typeof value === 'boolean' ? value ? 'Yes' : 'No' : <Button {...value} emphasis="medium" size="xs" />
    }
  />
)
