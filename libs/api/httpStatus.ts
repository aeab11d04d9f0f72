/** What kind of error a failure status stands for, in the words of the exchange's own error items. */
export const InternalApiErrorType = {
  Failed: 'Failed',
  InvalidArguments: 'Invalid arguments',
  NoSession: 'No session',
  Forbidden: 'Forbidden',
  NotFound: 'Not found',
  UnknownMethod: 'Unknown method',
  Timeout: 'Timeout',
  UnprocessableEntity: 'Unprocessable entity',
  TooManyRequests: 'Too many requests',
} as const

const TYPES_BY_STATUS_CODE: Readonly<Record<string, string>> = {
  400: InternalApiErrorType.InvalidArguments,
  401: InternalApiErrorType.NoSession,
  403: InternalApiErrorType.Forbidden,
  404: InternalApiErrorType.NotFound,
  405: InternalApiErrorType.UnknownMethod,
  408: InternalApiErrorType.Timeout,
  422: InternalApiErrorType.UnprocessableEntity,
  429: InternalApiErrorType.TooManyRequests,
}

export const ERROR_RATE_LIMIT_EXCEEDED = 'Rate limit exceeded'

/** Callers look for the number in the name of 404, and for the whole name of 429. */
export const HTTP_CLIENT_ERRORS_BY_STATUS_CODE: Readonly<Record<string, string>> = {
  400: 'Bad Request',
  401: 'Unauthorized',
  402: 'Payment Required',
  403: 'Forbidden',
  404: '404 Not Found',
  405: 'Method Not Allowed',
  406: 'Not Acceptable',
  407: 'Proxy Authentication Required',
  408: 'Request Timeout',
  409: 'Conflict',
  410: 'Gone',
  411: 'Length Required',
  412: 'Precondition Failed',
  413: 'Content Too Large',
  414: 'URI Too Long',
  415: 'Unsupported Media Type',
  416: 'Range Not Satisfiable',
  417: 'Expectation Failed',
  421: 'Misdirected Request',
  422: 'Unprocessable Content',
  423: 'Locked',
  424: 'Failed Dependency',
  425: 'Too Early',
  426: 'Upgrade Required',
  428: 'Precondition Required',
  429: ERROR_RATE_LIMIT_EXCEEDED,
  431: 'Request Header Fields Too Large',
  451: 'Unavailable For Legal Reasons',
}

export const HTTP_SERVER_ERRORS_BY_STATUS_CODE: Readonly<Record<string, string>> = {
  500: 'Internal Server Error',
  501: 'Not Implemented',
  502: 'Bad Gateway',
  503: 'Service Unavailable',
  504: 'Gateway Timeout',
  505: 'HTTP Version Not Supported',
  506: 'Variant Also Negotiates',
  507: 'Insufficient Storage',
  508: 'Loop Detected',
  510: 'Not Extended',
  511: 'Network Authentication Required',
}

export const nameOfStatus = (status: number) =>
  HTTP_CLIENT_ERRORS_BY_STATUS_CODE[status] ?? HTTP_SERVER_ERRORS_BY_STATUS_CODE[status] ?? 'Unknown'

export const typeOfStatus = (status: number) => TYPES_BY_STATUS_CODE[status] ?? InternalApiErrorType.Failed
