import { InternalApiErrorType, nameOfStatus, typeOfStatus } from './httpStatus'
import { commonParseResponseData } from './transport'

export const InternalApiErrorSeverity = { E: 'E', W: 'W' } as const
export const InternalApiErrorClass = { General: 'General' } as const

/** One remark of the exchange on a request. */
export interface ErrorItem {
  /** Absent: an error. */
  severity?: keyof typeof InternalApiErrorSeverity
  errorClass?: string
  type?: string
  /** A message for people. */
  msg?: string
  /** The request field concerned. */
  field?: string
  /** What that field held, be it a password: never log or report it. */
  value?: unknown
  error?: string
}

/** The form of nearly every reply. */
export interface Envelope<Result = unknown> {
  result: Result
  /** The remarks on a success are warnings. */
  errors?: ErrorItem[]
  /** How many entries there are in all, where the result is one page of them. */
  total?: number
}

export interface WarningOptions {
  /** Takes a reply with a warning as a failure. */
  throwWarnings?: boolean
  logWarnings?: boolean
}

/** Why a reply is no success. */
export interface Failure {
  message: string
  /** The error in the exchange's own form; made here when the exchange sent none. */
  item: ErrorItem
  /** Everything that the exchange named as the reason. */
  items?: ErrorItem[]
}

const generalFailure = (message: string, type: string = InternalApiErrorType.Failed): Failure => ({
  message,
  item: { severity: InternalApiErrorSeverity.E, errorClass: InternalApiErrorClass.General, type },
})

export const getInternalApiErrorsBySeverity = (items: unknown) => {
  const all: ErrorItem[] = Array.isArray(items) ? items.filter(item => typeof item === 'object' && item) : []
  return {
    errors: all.filter(
      ({ severity }) => (severity ?? InternalApiErrorSeverity.E) === InternalApiErrorSeverity.E,
    ),
    warnings: all.filter(({ severity }) => severity === InternalApiErrorSeverity.W),
  }
}

/** The exchange's own errors decide before the status, and the status before the form of the body. */
const findFailure = (
  response: Response,
  data: Partial<Envelope> | null | undefined,
  { throwWarnings, logWarnings }: WarningOptions,
): Failure | undefined => {
  const { errors, warnings } = getInternalApiErrorsBySeverity(data?.errors)
  if (logWarnings) {
    for (const { errorClass, type, field } of warnings) {
      console.warn('Internal API Warning:', [errorClass, type, field].filter(Boolean).join(':'))
    }
  }
  const items = errors.length === 0 && throwWarnings ? warnings : errors
  const [item] = items
  if (item) return { message: item.msg || item.type || InternalApiErrorType.Failed, item, items }
  if (!response.ok) return generalFailure(nameOfStatus(response.status), typeOfStatus(response.status))
  if (data === undefined || data === null) return generalFailure('Response data is not JSON parseable')
  if (!data.result) return generalFailure('Response data result is not defined')
  return undefined
}

export type ReadData = (response: Response, signal?: AbortSignal | null) => Promise<unknown>
type CreateError = (failure: Failure, response: Response, data: unknown) => Error

interface ParseOptions {
  parseResponseData?: ReadData
  errors?: WarningOptions
  /** Of the request, which may still be aborted while the body arrives. */
  signal?: AbortSignal | null
}

/** The two ways to read a reply. Each request layer has an error of its own, made by `createError`. */
export const createParsers = (createError: CreateError) => ({
  async parseFetchResponse<Result>(
    response: Response,
    { parseResponseData = commonParseResponseData, errors = {}, signal }: ParseOptions = {},
  ): Promise<Envelope<Result>> {
    const data = (await parseResponseData(response, signal)) as Envelope<Result>
    const failure = findFailure(response, data, errors)
    if (failure) throw createError(failure, response, data)
    return data
  },

  /** For replies that are no envelope: only the status decides. */
  async parseFetchCustomResponse(
    response: Response,
    { parseResponseData = commonParseResponseData, signal }: ParseOptions = {},
  ): Promise<unknown> {
    const data = await parseResponseData(response, signal)
    if (response.ok) return data
    throw createError(
      generalFailure(nameOfStatus(response.status), typeOfStatus(response.status)),
      response,
      data,
    )
  },
})
