/** Takes whether the session was blocked. Answers false where a logout is under way already, or can't be yet. */
export type LogoutHandler = (isBlocked?: boolean) => Promise<boolean>

let handler: LogoutHandler | undefined

export const getLogoutHandler = () => handler

export const setLogoutHandler = (next: LogoutHandler) => {
  handler = next
}
