import { Subject, type Observable } from 'rxjs'

const code = new Subject<string>()
const refusal = new Subject<boolean>()
const cancellation = new Subject<void>()

/** Carries the second factor of an order from the screen that asks for it to the flow that sends the order. */
export const tradingTfaService = {
  codeSubject: code as Observable<string>,
  /** True when the exchange refused an order for its second factor. */
  errorSubject: refusal as Observable<boolean>,
  cancelSubject: cancellation as Observable<void>,
  onValidTfaCode: (value: string) => code.next(value),
  onTfaError: (isRefused: boolean) => refusal.next(isRefused),
  onTfaCancel: () => cancellation.next(),
}
