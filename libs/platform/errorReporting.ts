import { logService } from './serviceLog'

export type Severity = 'fatal' | 'error' | 'warning' | 'info' | 'debug'
export type ReportContext = {
  level?: Severity
  fingerprint?: readonly string[]
  extra?: Record<string, unknown>
  tags?: Record<string, string>
}
export type Breadcrumb = {
  message: string
  category?: string
  data?: Record<string, unknown>
  level?: Severity
}
export type ReportedUser = { id?: string } & Record<string, unknown>

export type RoutingInstrumentation = { registerNavigationContainer: (container: unknown) => void }
export type TracingIntegration = {
  tracingOrigins: readonly string[]
  routingInstrumentation: RoutingInstrumentation
  idleTimeout: number
}

export type ErrorReportingOptions = {
  dsn: string
  environment: string
  tracesSampleRate: number
  release: string
  dist: string
  integrations: readonly TracingIntegration[]
  ignoreErrors: readonly string[]
}

const log = (call: string, data?: unknown) => logService('errorReporting', call, data)

let ignoredErrors: readonly string[] = []

// Whoever develops the app sees at once what would otherwise only lie in the log.
const warn = (problem: unknown) => {
  if (process.env.NODE_ENV === 'development') console.warn(problem)
}

const isIgnored = (message: string) => ignoredErrors.some(ignored => message.includes(ignored))

export const errorReporting = {
  init: ({ environment, release, dist, tracesSampleRate, ignoreErrors }: ErrorReportingOptions) => {
    ignoredErrors = ignoreErrors
    log('init', { environment, release, dist, tracesSampleRate })
  },
  captureException: (error: unknown, context?: ReportContext) => {
    if (isIgnored(String(error))) return
    log('captureException', { error, ...context })
    warn(error)
  },
  captureMessage: (message: string, context?: ReportContext | Severity) => {
    const details = typeof context === 'string' ? { level: context } : context
    if (isIgnored(message)) return
    log('captureMessage', { message, ...details })
    if (details?.level === 'error' || details?.level === 'fatal') warn(message)
  },
  addBreadcrumb: (breadcrumb: Breadcrumb) => log('addBreadcrumb', breadcrumb),
  setUser: (user: ReportedUser | null) => log('setUser', user),
  setTag: (name: string, value: unknown) => log('setTag', { name, value }),
  /** Measures one piece of work, such as a request. */
  startTransaction: (name: string, operation: string) => {
    const startedAt = Date.now()
    return {
      finish: (httpStatus?: number) =>
        log('transaction', { name, operation, httpStatus, durationMs: Date.now() - startedAt }),
    }
  },
  createRoutingInstrumentation: (): RoutingInstrumentation => ({
    registerNavigationContainer: () => log('registerNavigationContainer'),
  }),
}
