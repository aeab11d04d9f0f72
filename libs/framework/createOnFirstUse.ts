/**
 * An object that comes into being when one of its members is first touched, so that a module can export it before the
 * packages are configured.
 *
 *   export const priceFeed = createOnFirstUse(() => new PriceFeed(moduleConfig('url')))
 */
export const createOnFirstUse = <Instance extends object>(create: () => Instance): Instance => {
  let instance: Instance | undefined
  const get = () => (instance ??= create())
  return new Proxy({} as Instance, {
    get(_target, key) {
      // React asks every value whether it is a component, long before the packages are configured.
      if (key === '$$typeof') return undefined
      const value: unknown = Reflect.get(get(), key)
      return typeof value === 'function' ? value.bind(get()) : value
    },
    set: (_target, key, value) => Reflect.set(get(), key, value),
    has: (_target, key) => Reflect.has(get(), key),
  })
}
