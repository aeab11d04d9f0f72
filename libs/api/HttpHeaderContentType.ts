export const HttpHeaderContentType = {
  Json: 'application/json',
  /** Asks for a multipart body. It is never sent: the transport writes the header with its boundary. */
  FormData: 'multipart/form-data',
} as const
export type HttpHeaderContentType = (typeof HttpHeaderContentType)[keyof typeof HttpHeaderContentType]
