/*
 * Shows two checkboxes for each size that are opposites of each other, as both read one state.
 */
import { useState } from 'react'
import { Checkbox, type CheckboxSize } from '../checkbox'
import { Text } from '../text'
import { Specimens } from './Specimens'

const Specimen = ({ size }: { size: CheckboxSize }) => {
  const [selected, setSelected] = useState(true)
  // The first box passes the setter itself and so takes the value that the press reports; the
  // second ignores it and flips the shared state.
  return (
    <>
      <Checkbox size={size} selected={selected} onPress={setSelected} accessibilityLabel="Accept terms" />
      <Checkbox
        size={size}
        selected={!selected}
        onPress={() => setSelected(!selected)}
        accessibilityLabel="Other"
      />
      <Text type={size === 'lg' ? 'body1' : 'body2'}>size {size}</Text>
    </>
  )
}

export const CheckboxGallery = () => (
  <Specimens title="selected, and not">
    <Specimen size="lg" />
    <Specimen size="sm" />
  </Specimens>
)
