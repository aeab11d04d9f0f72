/** One entry of a reply's `errors`. The app builds its texts from the class and type, or from field and error. */
export type ErrorItem = {
  severity: 'E' | 'W'
  errorClass: string
  type: string
  msg: string
  field?: string
  value?: unknown
  error?: string
}

type Details = Partial<Pick<ErrorItem, 'msg' | 'field' | 'value' | 'error'>>

/** Thrown by a route that can't do what it is asked; the sender gets its status and its error items. */
export class Refusal extends Error {
  readonly status: number
  readonly errors: ErrorItem[]

  constructor(status: number, errors: ErrorItem[]) {
    super(errors[0]?.msg ?? `Status ${status}`)
    this.status = status
    this.errors = errors
  }
}

/** `refusal(401, 'General:No session')`: class, type and perhaps field in the words that the app knows. */
export function refusal(status: number, name: string, details: Details = {}): Refusal {
  const [errorClass = 'General', type = 'Failed', field] = name.split(':')
  return new Refusal(status, [{ severity: 'E', errorClass, type, msg: type, field, ...details }])
}

export const invalidCsrf = () => refusal(403, 'General:Invalid CSRF')

export const invalidArgument = (field: string, value?: unknown) =>
  refusal(400, 'General:Invalid arguments', { field, value })

/** An answer without error items, as a gateway gives it for something that isn't there. */
export const notFound = () => new Refusal(404, [])
