/** A random identifier; it names a device, so it needs no secrecy. */
export const createUniqueId = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16))
