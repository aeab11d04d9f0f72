/*
 * Lets the user pick how far around the mid price the chart reaches, from a list or one step at a
 * time. The list depends on how far the book goes, so it can grow or shrink while a span is
 * selected.
 */
import { memo } from 'react'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { PlusMinusMenuButton } from '@veltra/common-components/PlusMinusMenuButton'
import { optionsByMaxSpan } from './depthData'

/** In percent of the mid price. */
const SPANS = [0.1, 0.5, 1, 2, 5, 10, 25, 50, 100]

export const DEFAULT_INITIAL_DEPTH_RANGE = String(SPANS[0])

export interface DepthButtonsProps {
  selected: string
  maxSpan: number
  onChange: (span: string) => void
}

export const DepthButtons = memo(({ selected, maxSpan, onChange }: DepthButtonsProps) => {
  const options = optionsByMaxSpan(SPANS, maxSpan).map(span => ({
    id: String(span),
    label: formatPercentage(span, false, true),
  }))
  // This is -1 when the selected span is no longer offered; increasing then picks the first option
  // and decreasing does nothing.
  const position = options.findIndex(({ id }) => id === selected)
  // A step past either end finds no option and is ignored.
  const choose = (option?: { id: string }) => {
    if (option) onChange(option.id)
  }
  return (
    <PlusMinusMenuButton
      options={options}
      selected={selected}
      onChange={onChange}
      onDecreasePress={() => choose(options[position - 1])}
      onIncreasePress={() => choose(options[position + 1])}
    />
  )
})
