import type { FastifyReply, FastifyRequest } from 'fastify'

export type LoggedRequest = {
  method: string
  /** Below "/api/internal", without its query. */
  path: string
  query: unknown
  headers: Record<string, string | string[] | undefined>
  body: unknown
  status: number
}

const MOST_REQUESTS = 2000

/** What the API was asked and how it answered, oldest first, for tests to look at. */
export function createRequestLog() {
  const requests: LoggedRequest[] = []
  return {
    requests,
    add({ method, query, headers, body }: FastifyRequest, { statusCode }: FastifyReply, path: string) {
      requests.push({ method, path, query, headers, body, status: statusCode })
      if (requests.length > MOST_REQUESTS) requests.shift()
    },
  }
}
