/** On a phone the HTTP stack keeps the cookie by which the exchange knows the device; there is nothing to prepare. */
export const createDeviceCookie = (_origin: string) => undefined
