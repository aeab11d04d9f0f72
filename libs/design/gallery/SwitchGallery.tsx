/*
 * Shows the switch in two sizes, off, on and disabled, and the loading spinner in both of its
 * forms.
 */
import { useState } from 'react'
import { LoadingSpinner } from '../loading'
import { Switch, type SwitchProps } from '../switch'
import { Specimens } from './Specimens'

/**
 * Takes selected as the starting state; left out, it is undefined and the switch starts off. Props
 * after the spread win, so a caller can replace the label but not selected or onChange.
 */
const Stateful = (props: SwitchProps) => {
  const [selected, setSelected] = useState(props.selected)
  return <Switch accessibilityLabel="Hide balances" {...props} selected={selected} onChange={setSelected} />
}

export const SwitchGallery = () => (
  <>
    {(['lg', 'sm'] as const).map(size => (
      <Specimens key={size} title={`size ${size}: off, on, disabled`}>
        <Stateful size={size} />
        <Stateful size={size} selected />
        <Stateful size={size} disabled />
        <Stateful size={size} selected disabled />
      </Specimens>
    ))}
    <Specimens title="loading spinner">
      <LoadingSpinner />
      <LoadingSpinner isLarge />
    </Specimens>
  </>
)
