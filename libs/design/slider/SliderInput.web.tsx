import { useRef, type CSSProperties } from 'react'
import { addDocumentStyle } from '../documentStyle'
import { borderRadius } from '../tokens/metrics'
import { SLIDER_HEIGHT } from './constants'
import { useTextChange } from './LiveValueText'
import type { SliderInputProps } from './SliderInput'

const CLASS = 'slider-input'
addDocumentStyle(
  `.${CLASS}::-webkit-slider-thumb{visibility:hidden}.${CLASS}::-moz-range-thumb{visibility:hidden}`,
)

/**
 * The browser's own slider, unseen and out of the pointer's way: it brings the keys, and every screen reader knows how
 * to move it.
 */
export const SliderInput = ({
  accessibilityLabel,
  min,
  max,
  step,
  disabled,
  text,
  onChange,
  children,
}: SliderInputProps) => {
  const input = useRef<HTMLInputElement>(null)
  useTextChange(text, valueText => {
    if (!input.current) return
    input.current.value = String(text.value.get())
    input.current.setAttribute('aria-valuetext', valueText)
  })
  return (
    <>
      <input
        ref={input}
        type="range"
        className={CLASS}
        aria-label={accessibilityLabel}
        min={min}
        max={max}
        step={step}
        defaultValue={min}
        // Browsers take the focus from what is disabled, and each step may disable the slider for a moment.
        aria-disabled={disabled}
        tabIndex={disabled ? -1 : undefined}
        onChange={({ target }) => {
          if (disabled) target.value = String(text.value.get())
          else onChange(target.valueAsNumber)
        }}
        style={style}
      />
      {children}
    </>
  )
}

const style: CSSProperties = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  height: SLIDER_HEIGHT,
  margin: 0,
  appearance: 'none',
  background: 'none',
  borderRadius: borderRadius.round,
  pointerEvents: 'none',
}
