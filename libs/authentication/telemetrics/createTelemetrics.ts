import { errorReporting } from '@veltra/platform/errorReporting'
import type { RiskTelemetryKit } from '@veltra/platform/riskTelemetry'

/** The form that the user is filling in. */
export const RiskFlow = { SIGN_IN: 'login', SIGN_UP: 'signup' } as const

/** The fields whose edits the telemetry follows. */
export const MemoryField = {
  Email: 'Email',
  Username: 'Username',
  Country: 'Country',
  State: 'State',
  TermsOfService: 'ToS',
  Password: 'Password',
  Code: 'Code',
} as const

export type MemoryField = (typeof MemoryField)[keyof typeof MemoryField]

const SECRET_FIELDS: readonly MemoryField[] = [MemoryField.Password, MemoryField.Code]

/** How much was typed says enough; no secret leaves for an outside service. */
const toShownText = (field: MemoryField, value: unknown) => {
  const text = String(value)
  return SECRET_FIELDS.includes(field) ? '*'.repeat(text.length) : text
}

/** Tells the fraud-risk service what happens in a form. No failure of it reaches the form. */
export const createTelemetrics = (kit?: RiskTelemetryKit) => {
  const tell = async (operation: string, call: (kit: RiskTelemetryKit) => Promise<unknown>) => {
    try {
      if (kit) await call(kit)
    } catch {
      // The error's own text might repeat what was typed.
      errorReporting.captureMessage(`Risk telemetry failed: ${operation}`, 'warning')
    }
  }
  const trackFocus = (field: MemoryField, isFocused: boolean) =>
    void tell('trackFocusChange', used => used.trackFocusChange(field, isFocused))

  return {
    hasInitialized: kit !== undefined,
    updateTelemetricsConfig: (options: { flow: (typeof RiskFlow)[keyof typeof RiskFlow] }) =>
      void tell('updateOptions', used => used.updateOptions(options)),
    onChangeTextTelemetry: (field: MemoryField, value: unknown) =>
      void tell('trackTextChange', used => used.trackTextChange(field, toShownText(field, value))),
    onFocusTelemetry: (field: MemoryField) => trackFocus(field, true),
    onBlurTelemetry: (field: MemoryField) => trackFocus(field, false),
    submitTelemetrics: () => void tell('submitData', used => used.submitData()),
  }
}
