/*
 * Shows the dropdown button by emphasis and size, with a placeholder, an icon or a shorter label,
 * and with several choices. Two small wrappers hold the value, so that each specimen can be used
 * on its own.
 */
import { useState } from 'react'
import type { ButtonEmphasis, ButtonSize } from '../button'
import { DropdownButton, type DropdownButtonProps } from '../dropdown-button'
import { Clock } from '../icons/Clock'
import { Layout } from '../layout'
import { Specimens } from './Specimens'

const TYPES = [
  { id: 'limit', label: 'Limit' },
  { id: 'market', label: 'Market' },
  { id: 'trailing', label: 'Trailing stop limit' },
]

const EMPHASES: ButtonEmphasis[] = ['medium', 'low', 'none', 'high']
const SIZES: ButtonSize[] = ['xl', 'lg', 'md', 'sm', 'xs']

/**
 * The props are picked from those of the button, so the wrapper keeps the value and the change
 * handler to itself.
 */
const Single = (props: Pick<DropdownButtonProps, 'size' | 'emphasis' | 'icon' | 'label' | 'placeholder'>) => {
  // With a placeholder it starts without a choice, as the placeholder would otherwise not be seen;
  // the others start with 'Limit'.
  const [value, setValue] = useState<string | undefined>(props.placeholder ? undefined : 'limit')
  return <DropdownButton {...props} items={TYPES} value={value} onChange={setValue} />
}

const Several = () => {
  // Two of the three ids, so it starts with two pills. Once both are removed, the placeholder
  // appears.
  const [value, setValue] = useState(['limit', 'trailing'])
  return (
    <DropdownButton
      multiselect
      items={TYPES}
      value={value}
      onChange={setValue}
      placeholder="All order types"
    />
  )
}

export const DropdownButtonGallery = () => (
  <>
    <Specimens title="emphasis">
      {EMPHASES.map(emphasis => (
        <Single key={emphasis} emphasis={emphasis} />
      ))}
    </Specimens>
    <Specimens title="size">
      {SIZES.map(size => (
        <Single key={size} size={size} />
      ))}
    </Specimens>
    <Specimens title="nothing chosen; an icon; a label of its own">
      <Single placeholder="Order type" />
      <Single icon={Clock} />
      <Single label="Lmt" />
    </Specimens>
    <Specimens title="several choices">
      <Layout flex>
        <Several />
      </Layout>
    </Specimens>
  </>
)
