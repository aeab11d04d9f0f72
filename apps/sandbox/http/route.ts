import type { FastifyReply, FastifyRequest } from 'fastify'
import type { Exchange } from '../createExchange'

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

type Names<Path extends string> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Names<Rest>
  : never

export type Call<Path extends string = string> = {
  /** The values of the path's placeholders, decoded. */
  params: Record<Names<Path>, string>
  query: Query
  body: Record<string, unknown>
  exchange: Exchange
  /** For the few routes that read or set headers and cookies. */
  request: FastifyRequest
  reply: FastifyReply
}

export type Query = Record<string, string | string[] | undefined>

export type Route = {
  method: Method
  path: string
  answer: (call: Call) => unknown
}

function define(method: Method) {
  return <Path extends string>(path: Path, answer: (call: Call<Path>) => unknown): Route => ({
    method,
    path,
    answer: answer as Route['answer'],
  })
}

/** Routes that answer everybody. What `answer` returns becomes the reply's `result`. */
export const anyone = {
  get: define('GET'),
  post: define('POST'),
  put: define('PUT'),
  delete: define('DELETE'),
}
