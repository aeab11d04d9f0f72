/** What Node has and the phones' JavaScript engine lacks. */
const LACKING: readonly [owner: object, names: string][] = [
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Object.getPrototypeOf(Uint8Array.prototype), 'toReversed toSorted with'],
  [
    Object.getPrototypeOf(Object.getPrototypeOf([].values())),
    'drop every filter find flatMap forEach map reduce some take toArray',
  ],
  [Intl, 'DisplayNames ListFormat Locale PluralRules RelativeTimeFormat Segmenter'],
  [Intl.NumberFormat.prototype, 'formatToParts'],
  [Map, 'groupBy'],
  [Object, 'groupBy'],
  [globalThis, 'BroadcastChannel FinalizationRegistry Iterator MessageChannel SharedArrayBuffer crypto'],
]

for (const [owner, names] of LACKING) names.split(' ').forEach(name => Reflect.deleteProperty(owner, name))

Object.assign(globalThis, {
  __DEV__: false,
  // The screen changes at any time, as the live feeds want it.
  IS_REACT_ACT_ENVIRONMENT: false,
})
