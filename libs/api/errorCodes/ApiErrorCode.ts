const known = new Map<string, ApiErrorCode>()

/**
 * Why a request failed, as the key of its text. Equal keys give the same instance, so codes are compared by identity:
 *
 *   if (getApiErrorCode(error) === API_AUTH_LOGIN_FAILED) …
 */
export class ApiErrorCode {
  private constructor(readonly value: string) {}

  static from(this: void, key: string) {
    const code = known.get(key) ?? new ApiErrorCode(key)
    known.set(key, code)
    return code
  }
}
