import { useState } from 'react'
import { useStore } from 'react-redux'
import type { MemoryField } from '@veltra/authentication/telemetrics/createTelemetrics'
import { useTelemetrics } from '@veltra/authentication/telemetrics/useTelemetrics'
import type { UnknownAction } from 'redux'
import type { RootState } from '@veltra/framework/state'

interface KeptField {
  name: MemoryField
  /** What was typed before. */
  read: (state: RootState) => string | null
  /** Keeps each change, so that nothing is lost when the user goes back or the app starts anew. */
  keep?: (text: string) => UnknownAction
}

/** The text of a field of the sign-up, whose edits the fraud-risk telemetry follows. */
export const useKeptField = ({ name, read, keep }: KeptField) => {
  const { dispatch, getState } = useStore<RootState>()
  const [value, setValue] = useState(() => read(getState()) ?? '')
  const { onChangeTextTelemetry, onFocusTelemetry, onBlurTelemetry } = useTelemetrics()
  return {
    value,
    onChange: (text: string) => {
      onChangeTextTelemetry(name, text)
      setValue(text)
      if (keep) dispatch(keep(text))
    },
    onFocus: () => onFocusTelemetry(name),
    onBlur: () => onBlurTelemetry(name),
  }
}
